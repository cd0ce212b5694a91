import { schema } from '@app/core/entity/schema';

export class Province {
  provinceId?: number;
  name = '';

  static readonly schema = schema<Province>('Province', { provinceId: 'int' });
}
