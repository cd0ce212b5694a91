import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields, Ids } from '@app/core/util/fields';
import { CatgyData } from '../entity/catgy-data';

type CatgyDatas = Reply<{ CatgyData: CatgyData[] }>;

/** Project categories and departments. */
@Injectable({ providedIn: 'root' })
export class CatgyDataService {
  private readonly _requestService = inject(RequestService);

  getCatgyDataList(catgyData: CatgyData): CatgyDatas {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getCatgyDataList.action',
      params: fields('catgyData', catgyData, [
        'catgyId',
        'owner',
        'type',
        'name',
        'stat',
        'ordering',
        'index',
        'size',
      ]),
    });
  }

  getPrjCatgyDataList(catgyData: CatgyData): CatgyDatas {
    return this._requestService.requestByPostWithToken({
      url: 'prj/getPrjCatgyDataList.action',
      params: fields('catgyData', catgyData, [
        'owner',
        'type',
        'name',
        'stat',
        'ordering',
        'index',
        'size',
      ]),
    });
  }

  /** All departments at once. */
  getDepartmentList(catgyData: CatgyData): CatgyDatas {
    return this._requestService.requestByPostWithToken({
      url: 'confighr/getDepartmentList.action',
      params: fields('catgyData', catgyData, ['owner', 'type', 'name', 'stat', 'ordering']),
    });
  }

  getCatgyDataByAttr(catgyData: CatgyData): Reply<CatgyData> {
    return this._requestService.requestByPostWithToken({
      url: 'prod/getCatgyDataByAttr.action',
      params: fields('catgyData', catgyData, ['catgyId', 'owner', 'type', 'stat']),
    });
  }

  createCatgyData(catgyData: CatgyData): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/createCatgyData.action',
      params: fields('catgyData', catgyData, ['type', 'name', 'num1', 'descri']),
    });
  }

  updateCatgyData(catgyData: CatgyData): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/updateCatgyData.action',
      params: fields('catgyData', catgyData, ['catgyId', 'type', 'name', 'num1', 'descri']),
    });
  }

  createDepartment(department: CatgyData): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'confighr/createDepartment.action',
      params: fields('catgyData', department, ['name', 'catgyType', 'ord', 'num1', 'descri']),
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
    });
  }

  enableCatgyDataList(catgyIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/enableCatgyDataList.action',
      params: { catgyIdList },
    });
  }

  disableCatgyDataList(catgyIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/disableCatgyDataList.action',
      params: { catgyIdList },
    });
  }

  deleteCatgyDataList(catgyIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'prod/deleteCatgyDataListByStat.action',
      params: { catgyIdList },
    });
  }
}
