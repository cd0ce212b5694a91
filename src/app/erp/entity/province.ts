export class Province {
  provinceId?: number;
  name = '';
}
