// The tools and the tests see every area of the game.
global using Orlenta.CharacterSpace.Garden;
global using Orlenta.CharacterSpace.Rooms;
global using Orlenta.Data;
global using Orlenta.Home;
global using Orlenta.Modes.Bingo;
global using Orlenta.Modes.Fishing;
global using Orlenta.Modes.Flashcards;
global using Orlenta.Modes.LetterDrag;
global using Orlenta.Modes.Train;
global using Orlenta.Modes.MemoryCards;
global using Orlenta.Modes.Rocket;
global using Orlenta.Modes.Sentences;
global using Orlenta.Outreach;
global using Orlenta.Parents;
global using Orlenta.Rewards;
global using Orlenta.Shell;
global using Orlenta.WordGame;
