export { PrjCatgyCreate } from './prj-catgy-create';
export { PrjCatgyMgt } from './prj-catgy-mgt';
export { PrjCreate } from './prj-create';
export { PrjMgt } from './prj-mgt';
