import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { RequestService } from '@app/core/service/request-service';
import { fields } from '@app/core/util/fields';
import { asMessage } from '@app/core/util/readers';
import { VerifyCode } from '../entity/verify-code';

/** Has the server send a code to a mail address or a mobile number. */
@Injectable({ providedIn: 'root' })
export class VerifyCodeService {
  private readonly _requestService = inject(RequestService);

  createRegisterComVerifyCode(verifyCode: VerifyCode): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'user/createRegisterComVerifyCode.action',
      params: fields('verifyCode', verifyCode, ['custName', 'type']),
      read: asMessage,
    });
  }

  createRegisterComVerifyCodeForMobile(verifyCode: VerifyCode): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'user/createRegisterComVerifyCodeForMobile.action',
      params: fields('verifyCode', verifyCode, ['custName', 'type']),
      read: asMessage,
    });
  }

  createRegisterOAVerifyCodeForUniqueMobile(verifyCode: VerifyCode): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'user/createRegisterOAVerifyCodeForUniqueMobile.action',
      params: fields('verifyCode', verifyCode, ['custName', 'type']),
      read: asMessage,
    });
  }

  createStaffForgetPwdVerifyCodeForMobile(verifyCode: VerifyCode): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'user/createStaffForgetPwdVerifyCodeForMobile.action',
      params: fields('verifyCode', verifyCode, ['custName', 'type']),
      read: asMessage,
    });
  }
}
