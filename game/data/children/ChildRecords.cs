namespace Orlenta.Data;

/// <summary>A finished word on the report card.</summary>
public sealed record ReportEntry(int Id, string Spelling, string Mode, string Day, string Time);

/// <summary>A sticker's number and the place of the board that holds it.</summary>
public sealed record StickerRecord(int Number, string Parent);

/// <summary>The date is empty until the certificate is earned, then like "March/2024".</summary>
public sealed record CertificateRecord(int Id, string CompleteDate, int CompleteCount);
