/**
 * What each version of the server does to the rows that former ones have stored, as SQL. A start runs
 * the steps that its data file has not seen. ARCHITECTURE.md says which changes need one.
 */
export const conversions: string[] = [
  // A product's icon was a private upload of whoever chose it, and could be any text.
  `UPDATE Prod SET img = '' WHERE img <> '' AND NOT EXISTS (
    SELECT 1 FROM StoredFile file WHERE file.fileId = CAST(substr(img, 22) AS INTEGER)
      AND file.tenant = Prod.tenant AND file.documentTable = '' AND file.type LIKE 'image/%'
      AND img = 'file/image.action?id=' || file.fileId);
  UPDATE Prod SET thumbImg = img;
  UPDATE StoredFile SET privateTo = 0 WHERE privateTo <> 0 AND fileId IN (
    SELECT CAST(substr(img, 22) AS INTEGER) FROM Prod WHERE img <> '');`,
];
