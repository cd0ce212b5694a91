import { Injectable } from '@angular/core';
import { SystemParam } from '../entity/system-param';
import { fetchInTime } from '../util/fetch-in-time';

/** The part of the map's answer that names a place. */
export interface Place {
  regeocode?: { addressComponent?: { country?: string | [] } };
}

/** Asks an outside map about places. Without its address and key in the settings it asks nothing. */
@Injectable({ providedIn: 'root' })
export class MapService {
  get available(): boolean {
    return Boolean(SystemParam.APP_MAP_ADDRESS && SystemParam.APP_MAP_KEY);
  }

  getGeocodingDataFromAMap(address: string): Promise<unknown> {
    return this.get(`v3/geocode/geo?address=${encodeURIComponent(address)}`);
  }

  /** What is at a position, given as its longitude and latitude joined by a comma. */
  getLocationDataFromAMap(position: string): Promise<Place | undefined> {
    const location = encodeURIComponent(position);
    return this.get(`v3/geocode/regeo?location=${location}&radius=1000&extensions=all`);
  }

  /** Fails without an answer; one that can't be read is as good as empty. */
  private async get<T>(path: string): Promise<T | undefined> {
    if (!this.available) return undefined;
    const { APP_MAP_ADDRESS: address, APP_MAP_KEY: key } = SystemParam;
    const response = await fetchInTime(`${address}${path}&output=json&key=${key}`);
    if (!response.ok) throw new Error(`Bad response status: ${response.status}`);
    return (await response.json().catch(() => undefined)) as T | undefined;
  }
}
