/** A city, or a district of one. */
export class Area {
  areaId?: number;
  name = '';
}
