import { AsyncPipe } from '@angular/common';
import { Component, inject, Input, OnInit } from '@angular/core';
import { Addr } from '@app/erp/entity/addr';
import { Area } from '@app/erp/entity/area';
import { LocationDataService } from '@app/erp/service/location-data-service';
import { Requester } from '@screens/base/page/requester';
import { FormChoice } from '../form/form-choice';

/** Province, city and district of an address in China, each chosen from those of the one before. */
@Component({
  selector: 'china-place',
  imports: [AsyncPipe, FormChoice],
  template: `
    <form-choice
      label="Stat"
      key="name"
      text="name"
      [options]="provinces | async"
      [value]="addr.region"
      (valueChange)="changeProvince($event)"
    />
    <form-choice
      label="City"
      key="name"
      text="name"
      [options]="cities | async"
      [value]="addr.city"
      (valueChange)="changeCity($event)"
    />
    <form-choice
      label="District"
      key="name"
      text="name"
      [options]="districts | async"
      [(value)]="addr.line1"
    />
  `,
})
export class ChinaPlace extends Requester implements OnInit {
  private readonly locationDataService = inject(LocationDataService);
  @Input({ required: true }) addr!: Addr;

  protected readonly provinces = this.askList(
    this.locationDataService.getPublicProvinceListByCountryCode('CN'),
  );
  protected cities?: Promise<Area[]>;
  protected districts?: Promise<Area[]>;

  ngOnInit(): void {
    this.cities = this.citiesOf(this.addr.region);
    this.districts = this.districtsOf(this.addr.city);
  }

  protected changeProvince(region: string): void {
    Object.assign(this.addr, { region, city: '', line1: '' });
    this.cities = this.citiesOf(region);
    this.districts = undefined;
  }

  protected changeCity(city: string): void {
    Object.assign(this.addr, { city, line1: '' });
    this.districts = this.districtsOf(city);
  }

  /** An address stores names, not ids, so the province is looked up by its name. */
  private async citiesOf(region: string): Promise<Area[]> {
    const province = (await this.provinces).find(({ name }) => name === region);
    return province ? this.askList(this.locationDataService.getPublicCityListByAttr(province)) : [];
  }

  private async districtsOf(city: string): Promise<Area[]> {
    const area = (await this.cities)?.find(({ name }) => name === city);
    return area ? this.askList(this.locationDataService.getPublicDistrictListAttr(area)) : [];
  }
}
