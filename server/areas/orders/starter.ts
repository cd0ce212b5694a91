import { NewCompany } from '@server/areas/company/create-company';
import { addPresetNote } from '@server/documents/memo';

/** The preset notes for the lines of an order. */
export function starter({ store, owner, edition, localName }: NewCompany): void {
  for (const note of edition.notes) addPresetNote(store, owner, localName(...note));
}
