export { BusinessPage } from './business-page';
export { TabsPage } from './tabs-page';
