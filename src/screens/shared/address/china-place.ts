import { Component, inject, Input, OnChanges, SimpleChanges } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { Addr } from '@app/erp/entity/addr';
import { Area } from '@app/erp/entity/area';
import { LocationDataService } from '@app/erp/service/location-data-service';
import { Loader } from '@screens/base/loading/loader';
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
      [options]="currCNProvinceList"
      [value]="chosen(currCNProvinceList, addr.region)"
      (valueChange)="changeCurrCNProvincey($event)"
    />
    <form-choice
      label="City"
      key="name"
      text="name"
      [options]="currCNCityList"
      [value]="chosen(currCNCityList, addr.city)"
      (valueChange)="changeCurrCNCity($event)"
    />
    <form-choice
      label="District"
      key="name"
      text="name"
      [options]="currCNDistrictList"
      [value]="chosen(currCNDistrictList, addr.line1)"
      (valueChange)="addr.line1 = $event"
    />
  `,
})
export class ChinaPlace implements OnChanges {
  private readonly locationDataService = inject(LocationDataService);
  @Input({ required: true }) addr!: Addr;
  /** There is nothing to choose while it is empty. */
  @Input({ required: true }) country!: string;
  /** Those of the address, which can also change by what a colleague has stored. */
  @Input({ required: true }) region!: string;
  @Input({ required: true }) city!: string;

  protected readonly currCNProvinceList = new Loader(
    () => this.locationDataService.getPublicProvinceListByCountryCode(this.country),
    () => this.currCNCityList.load(),
  );
  protected readonly currCNCityList = new Loader<Area[]>(
    () => this.readCities(),
    () => this.currCNDistrictList.load(),
  );
  protected readonly currCNDistrictList = new Loader(() => this.readDistricts());

  /** Each list begins the one below it. */
  ngOnChanges({ country, region }: SimpleChanges): void {
    if (country) {
      if (this.country) void this.currCNProvinceList.load();
    } else if (region) {
      this.currCNCityList.clear();
      this.currCNDistrictList.clear();
      void this.currCNCityList.load();
    } else {
      this.currCNDistrictList.clear();
      void this.currCNDistrictList.load();
    }
  }

  /** Nothing is chosen while the field holds another name, such as that of a city elsewhere. */
  protected chosen({ value }: Loader<{ name: string }[]>, place: string): string {
    return value?.some(({ name }) => name === place) ? place : '';
  }

  protected changeCurrCNProvincey(region: string): void {
    Object.assign(this.addr, { region, city: '', line1: '' });
  }

  protected changeCurrCNCity(city: string): void {
    Object.assign(this.addr, { city, line1: '' });
  }

  /** An address stores names, not ids, so the province is looked up by its name. */
  private readCities(): Reply<Area[]> {
    const province = this.currCNProvinceList.value?.find(({ name }) => name === this.addr.region);
    return province ? this.locationDataService.getPublicCityListByAttr(province) : answer([]);
  }

  private readDistricts(): Reply<Area[]> {
    const city = this.currCNCityList.value?.find(({ name }) => name === this.addr.city);
    return city ? this.locationDataService.getPublicDistrictListAttr(city) : answer([]);
  }
}
