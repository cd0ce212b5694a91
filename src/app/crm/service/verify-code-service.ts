/*
 * Asks the server for verification codes, for registering and for a forgotten password. The
 * methods send the same two fields, `custName` and `type`, and read back a message; they differ in
 * the action, which decides the purpose. The code itself isn't part of what they send.
 */
import { Injectable } from '@angular/core';
import { ActionService } from '@app/core/service/action-service';
import { fields } from '@app/core/util/fields';
import { asMessage } from '@app/core/util/readers';
import { VerifyCode } from '../entity/verify-code';

/** Has the server send a code to a mail address or a mobile number. */
@Injectable({ providedIn: 'root' })
export class VerifyCodeService extends ActionService {
  createRegisterComVerifyCode = (verifyCode: VerifyCode) =>
    this.ask(
      'user/createRegisterComVerifyCode.action',
      asMessage,
      fields('verifyCode', verifyCode, ['custName', 'type']),
    );

  /**
   * Differs from createRegisterComVerifyCode in the action alone, so the caller must pick the
   * method that suits what `custName` holds.
   */
  createRegisterComVerifyCodeForMobile = (verifyCode: VerifyCode) =>
    this.ask(
      'user/createRegisterComVerifyCodeForMobile.action',
      asMessage,
      fields('verifyCode', verifyCode, ['custName', 'type']),
    );

  createRegisterOAVerifyCodeForUniqueMobile = (verifyCode: VerifyCode) =>
    this.ask(
      'user/createRegisterOAVerifyCodeForUniqueMobile.action',
      asMessage,
      fields('verifyCode', verifyCode, ['custName', 'type']),
    );

  /**
   * The code for a user who can't sign in, as opposed to the registration codes above.
   */
  createStaffForgetPwdVerifyCodeForMobile = (verifyCode: VerifyCode) =>
    this.ask(
      'user/createStaffForgetPwdVerifyCodeForMobile.action',
      asMessage,
      fields('verifyCode', verifyCode, ['custName', 'type']),
    );
}
