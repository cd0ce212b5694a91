import { schema } from '@app/core/entity/schema';

/** A city, or a district of one. */
export class Area {
  areaId?: number;
  name = '';

  static readonly schema = schema<Area>('Area', { areaId: 'int' });
}
