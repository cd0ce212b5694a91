import { Navigation } from '@screens/base/navigation/navigation';
import { DocumentScreen, documentScreens } from '@screens/document-screens';
import { isScreen, KnownName } from '@screens/registry';

/** The screen for each type code. A list has its own table, and a type outside it opens nothing. */
export type ScreensByType = Partial<Record<number, DocumentScreen>>;

/** Opens a screen unless it is only planned. */
export function openScreen(
  navigation: Navigation,
  screen: KnownName,
  params: object,
  how: 'push' | 'modal' = 'push',
): void {
  if (isScreen(screen)) void navigation[how](screen, params);
}

export function isOpenable(screen?: DocumentScreen): boolean {
  return !!screen && isScreen(screen);
}

/** Shows the document with that id. Returns false if there is no screen for it. */
export function openDocument(
  navigation: Navigation,
  screen: DocumentScreen | undefined,
  id = 0,
  how: 'push' | 'modal' = 'push',
): boolean {
  if (screen) openScreen(navigation, screen, documentScreens[screen](id), how);
  return isOpenable(screen);
}
