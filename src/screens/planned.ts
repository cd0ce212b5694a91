/**
 * The screens that menus and documents refer to, but that aren't built yet. What leads to them is
 * hidden. Remove a name here when its screen is registered.
 */
export type PlannedName = never;
