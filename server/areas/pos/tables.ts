import { Resource } from '@app/oms/entity/resource';
import { table } from '@server/store/table';

export const resources = table(
  Resource,
  { resourceId: 'id', name: 'text', type: 'int', num2: 'int', text1: 'text', stat: 'int' },
  { search: ['name'] },
);
