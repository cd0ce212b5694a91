import { screens as assets } from './assets/screens';
import { screens as attendance } from './attendance/screens';
import { screens as auth } from './auth/screens';
import { ParamsOf } from './base/navigation/params';
import { screens as claims } from './claims/screens';
import { screens as deliveries } from './deliveries/screens';
import { screens as home } from './home/screens';
import { screens as inbox } from './inbox/screens';
import { screens as invoices } from './invoices/screens';
import { screens as leave } from './leave/screens';
import { screens as ledger } from './ledger/screens';
import { screens as orders } from './orders/screens';
import { screens as partners } from './partners/screens';
import { screens as payments } from './payments/screens';
import { screens as payroll } from './payroll/screens';
import { screens as pos } from './pos/screens';
import { screens as products } from './products/screens';
import { screens as projects } from './projects/screens';
import { screens as rental } from './rental/screens';
import { screens as reports } from './reports/screens';
import { screens as settings } from './settings/screens';
import { screens as shared } from './shared/screens';
import { screens as staff } from './staff/screens';
import { screens as stock } from './stock/screens';
import { screens as wallet } from './wallet/screens';

/** Every screen by its name. Its code is fetched when it is first opened, if not before. */
export const screens = {
  ...assets,
  ...attendance,
  ...auth,
  ...claims,
  ...deliveries,
  ...home,
  ...inbox,
  ...invoices,
  ...leave,
  ...ledger,
  ...orders,
  ...partners,
  ...payments,
  ...pos,
  ...payroll,
  ...products,
  ...projects,
  ...rental,
  ...reports,
  ...settings,
  ...shared,
  ...staff,
  ...stock,
  ...wallet,
};

export type ScreenName = keyof typeof screens;

type Registered<N extends ScreenName> = (typeof screens)[N];

export type Screen<N extends ScreenName> = InstanceType<Awaited<ReturnType<Registered<N>>>>;

type Preset<N extends ScreenName> = Registered<N> extends { preset: infer P } ? keyof P : never;

/** What a screen can be given: its own public fields. It must be given those that are `Needed`. */
export type ScreenParams<N extends ScreenName> = N extends unknown
  ? ParamsOf<Screen<N>, Preset<N>>
  : never;

/** Those of the screens that can't be opened without parameters. */
type NeedingParams<N extends ScreenName> = N extends unknown
  ? Partial<ScreenParams<N>> extends ScreenParams<N>
    ? never
    : N
  : never;

/** The screens that open without parameters, as those of a menu do. */
export type MenuScreen = Exclude<ScreenName, NeedingParams<ScreenName>>;

/** The parameters as a function's last argument, which can be left out if the screen needs none. */
export type ParamsArgument<N extends ScreenName> = [NeedingParams<N>] extends [never]
  ? [params?: ScreenParams<N>]
  : [params: ScreenParams<N>];

/** The result with which a screen closes. */
export type ScreenResult<N extends ScreenName> =
  Screen<N> extends { close(result?: infer R): unknown } ? R : never;
