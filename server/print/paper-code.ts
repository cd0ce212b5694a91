/** What the code on a paper holds. It names the company too, since each counts its own numbers. */
export function paperCode(reference: string, entId: number): string {
  return reference && `${reference}@${entId}`;
}

/** Reads such a code, or a number that was typed by hand and names no company. */
export function readPaperCode(code: string): { reference: string; entId?: number } {
  const [, reference, entId] = /^(.+)@(\d+)$/.exec(code) ?? [];
  return reference ? { reference, entId: Number(entId) } : { reference: code };
}
