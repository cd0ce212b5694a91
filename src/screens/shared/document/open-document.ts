import { Navigation } from '@screens/base/navigation/navigation';
import { DocumentScreen, documentScreens } from '@screens/document-screens';

/** The screen for each type code. A list has its own table, and a type outside it opens nothing. */
export type ScreensByType = Partial<Record<number, DocumentScreen>>;

/** Shows the document with that id. Returns false if there is no screen for it. */
export function openDocument(
  navigation: Navigation,
  screen: DocumentScreen | undefined,
  id = 0,
  how: 'push' | 'modal' = 'push',
): boolean {
  if (screen) void navigation[how](screen, documentScreens[screen](id));
  return !!screen;
}
