import { Injectable } from '@angular/core';
import { SystemParam } from '../entity/system-param';
import { fetchInTime } from '../util/fetch-in-time';
import { asRawText } from '../util/readers';
import { ActionService } from './action-service';

/** The part of the map's answer that names a place. */
interface LocatedPlace {
  regeocode?: { addressComponent?: { country?: string | [] } };
}

/** Geocoding by an external map service. It isn't asked directly unless its address and key are set. */
@Injectable({ providedIn: 'root' })
export class MapService extends ActionService {
  get available(): boolean {
    return Boolean(SystemParam.APP_MAP_ADDRESS && SystemParam.APP_MAP_KEY);
  }

  getGeocodingDataFromAMap(address: string): Promise<unknown> {
    return this.get(`v3/geocode/geo?address=${encodeURIComponent(address)}`);
  }

  /** The same, relayed by the business server, which answers with the map's own text. */
  getGeocodingDataFromAMapByServer = (addrVal: string) =>
    this.ask('map/getGeocodingDataFromAMap.action', asRawText, { addrVal });

  /** The place at a position, which is given as "longitude,latitude". */
  getLocationDataFromAMap(position: string): Promise<LocatedPlace | undefined> {
    const location = encodeURIComponent(position);
    return this.get(`v3/geocode/regeo?location=${location}&radius=1000&extensions=all`);
  }

  /** Rejects when the request fails. An unreadable reply gives undefined. */
  private async get<T>(path: string): Promise<T | undefined> {
    if (!this.available) return undefined;
    const { APP_MAP_ADDRESS: address, APP_MAP_KEY: key } = SystemParam;
    const response = await fetchInTime(`${address}${path}&output=json&key=${key}`);
    if (!response.ok) throw new Error(`Bad response status: ${response.status}`);
    return (await response.json().catch(() => undefined)) as T | undefined;
  }
}
