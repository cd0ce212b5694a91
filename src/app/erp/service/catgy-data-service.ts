import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids, PAGING } from '@app/core/util/fields';
import { asList, asMessage, asRecord } from '@app/core/util/readers';
import { CatgyData } from '../entity/catgy-data';

/** Project categories and departments. */
@Injectable({ providedIn: 'root' })
export class CatgyDataService {
  private readonly _requestService = inject(RequestService);

  getCatgyDataList(catgyData: CatgyData): Reply<CatgyData[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getCatgyDataList.action',
      params: fields('catgyData', catgyData, [
        'catgyId',
        'owner',
        'type',
        'name',
        'stat',
        ...PAGING,
      ]),
      read: asList(CatgyData),
    });
  }

  getPrjCatgyDataList(catgyData: CatgyData): Reply<CatgyData[]> {
    return this._requestService.requestByPostWithToken({
      url: 'prj/getPrjCatgyDataList.action',
      params: fields('catgyData', catgyData, ['owner', 'type', 'name', 'stat', ...PAGING]),
      read: asList(CatgyData),
    });
  }

  /** All departments at once. */
  getDepartmentList(catgyData: CatgyData): Reply<CatgyData[]> {
    return this._requestService.requestByPostWithToken({
      url: 'confighr/getDepartmentList.action',
      params: fields('catgyData', catgyData, ['owner', 'type', 'name', 'stat', 'ordering']),
      read: asList(CatgyData),
    });
  }

  getCatgyDataByAttr(catgyData: CatgyData): Reply<CatgyData> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getCatgyDataByAttr.action',
      params: fields('catgyData', catgyData, ['catgyId', 'owner', 'type', 'stat']),
      read: asRecord(CatgyData),
    });
  }

  createCatgyData(catgyData: CatgyData): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/createCatgyData.action',
      params: fields('catgyData', catgyData, ['type', 'name', 'num1', 'descri']),
      read: asMessage,
    });
  }

  updateCatgyData(catgyData: CatgyData): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/updateCatgyData.action',
      params: fields('catgyData', catgyData, ['catgyId', 'type', 'name', 'num1', 'descri']),
      read: asMessage,
    });
  }

  createDepartment(department: CatgyData): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'confighr/createDepartment.action',
      params: fields('catgyData', department, ['name', 'catgyType', 'ord', 'num1', 'descri']),
      read: asMessage,
    });
  }

  updateDepartment(department: CatgyData): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'confighr/updateDepartment.action',
      params: fields('catgyData', department, [
        'catgyId',
        'name',
        'catgyType',
        'ord',
        'num1',
        'descri',
      ]),
      read: asMessage,
    });
  }

  enableCatgyDataList(catgyIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/enableCatgyDataList.action',
      params: { catgyIdList },
      read: asMessage,
    });
  }

  disableCatgyDataList(catgyIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/disableCatgyDataList.action',
      params: { catgyIdList },
      read: asMessage,
    });
  }

  deleteCatgyDataList(catgyIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/deleteCatgyDataListByStat.action',
      params: { catgyIdList },
      read: asMessage,
    });
  }
}
