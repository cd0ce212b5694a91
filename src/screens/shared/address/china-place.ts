import { Component, inject, Input } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { Addr } from '@app/erp/entity/addr';
import { Area } from '@app/erp/entity/area';
import { LocationDataService } from '@app/erp/service/location-data-service';
import { Loader, preload } from '@screens/base/loading/loader';
import { FormChoice } from '../form/form-choice';

/** Province, city and district of an address in China, each chosen from those of the one before. */
@Component({
  selector: 'china-place',
  imports: [FormChoice],
  template: `
    <form-choice
      label="Stat"
      key="name"
      text="name"
      [options]="provinces"
      [value]="addr.region"
      (valueChange)="changeProvince($event)"
    />
    <form-choice
      label="City"
      key="name"
      text="name"
      [options]="cities"
      [value]="addr.city"
      (valueChange)="changeCity($event)"
    />
    <form-choice
      label="District"
      key="name"
      text="name"
      [options]="districts"
      [(value)]="addr.line1"
    />
  `,
})
export class ChinaPlace {
  private readonly locationDataService = inject(LocationDataService);
  @Input({ required: true }) addr!: Addr;

  protected readonly provinces = preload(
    () => this.locationDataService.getPublicProvinceListByCountryCode('CN'),
    () => this.cities.load(),
  );
  protected readonly cities = new Loader<Area[]>(
    () => this.readCities(),
    () => this.districts.load(),
  );
  protected readonly districts = new Loader(() => this.readDistricts());

  protected changeProvince(region: string): void {
    Object.assign(this.addr, { region, city: '', line1: '' });
    this.cities.clear();
    this.districts.clear();
    void this.cities.load();
  }

  protected changeCity(city: string): void {
    Object.assign(this.addr, { city, line1: '' });
    this.districts.clear();
    void this.districts.load();
  }

  /** An address stores names, not ids, so the province is looked up by its name. */
  private readCities(): Reply<Area[]> {
    const province = this.provinces.value?.find(({ name }) => name === this.addr.region);
    return province ? this.locationDataService.getPublicCityListByAttr(province) : answer([]);
  }

  private readDistricts(): Reply<Area[]> {
    const city = this.cities.value?.find(({ name }) => name === this.addr.city);
    return city ? this.locationDataService.getPublicDistrictListAttr(city) : answer([]);
  }
}
