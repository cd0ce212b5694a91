import { Prj } from '@app/pms/entity/prj';
import { table } from '@server/store/table';

export const prjs = table(
  Prj,
  {
    prjId: 'id',
    parId: 'int',
    catgyId: 'int',
    name: 'text',
    sDescri: 'text',
    stat: 'int',
  },
  { search: ['name'] },
);
