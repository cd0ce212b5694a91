import { byCode, Code } from '@app/core/entity/code';
import { Activity } from '@app/erp/entity/activity';
import { Navigation } from '@screens/base/navigation/navigation';
import { documentScreens } from '@screens/document-screens';
import { isScreen, KnownName } from '@screens/registry';

/** Opens a screen unless it is only planned. */
export function openScreen(navigation: Navigation, screen: KnownName, params: object): void {
  if (isScreen(screen)) void navigation.push(screen, params);
}

/** Whether there is a screen for this kind of document. */
export function isOpenable(type: Code): boolean {
  const found = byCode(documentScreens, type);
  return !!found && isScreen(found.screen);
}

/** Opens the document of an activity. Returns false if it has no screen. */
export function openDocument(
  navigation: Navigation,
  { type, custId = 0 }: Pick<Activity, 'type' | 'custId'>,
): boolean {
  const found = byCode(documentScreens, type);
  if (!found || !isScreen(found.screen)) return false;
  void navigation[found.open](found.screen, found.params(custId));
  return true;
}
