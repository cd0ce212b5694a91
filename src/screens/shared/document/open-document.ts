import { TypeParam as Type } from '@app/core/entity/type-param';
import { Navigation } from '@screens/base/navigation/navigation';
import { DocumentScreen, documentScreens } from '@screens/document-screens';

/** The screen for each type code. A list has its own table, and a type outside it opens nothing. */
export type ScreensByType = Partial<Record<number, DocumentScreen>>;

/** The screens of orders, invoices and deliveries, by the type of their notices. */
export const tradeScreens: ScreensByType = {
  [Type.ACTIVITY_T_PURCHASE]: 'OrderDetail',
  [Type.ACTIVITY_T_SALES]: 'OrderDetail',
  [Type.ACTIVITY_T_INV_SALES]: 'InvDetail',
  [Type.ACTIVITY_T_INV_PURCHASE]: 'InvDetail',
  [Type.ACTIVITY_T_DO_PURCHASE]: 'DODetail',
  [Type.ACTIVITY_T_DO_SALES]: 'DODetail',
};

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
