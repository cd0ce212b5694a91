import { inject, Injectable } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { UserSession } from '@app/core/entity/user-session';
import { RequestService } from '@app/core/service/request-service';
import { fields, Id, Ids, PAGING, Params } from '@app/core/util/fields';
import {
  asList,
  asMessage,
  asOptional,
  asOutcome,
  asRecord,
  asRecordOrNull,
} from '@app/core/util/readers';
import { BankAccount } from '@app/fms/entity/bank-account';
import { AuditRel } from '../entity/audit-rel';
import { StaffAttr } from '../entity/staff-attr';
import { UserInfo } from '../entity/user-info';

export interface Account {
  userName: string;
  password: string;
  /** The company code, needed when two companies have the same user name. */
  uownerCode?: string;
}

const NAME_FIELDS = ['custCode', 'userName', 'firstName', 'lastName'] satisfies (keyof UserInfo)[];

const DETAIL_FIELDS = [
  'salutation',
  'dob',
  'tel',
  'mobile',
  'email',
  'cnty',
  'citizenship',
  'race',
  'ic',
  'icscan',
  'passport',
  'passportscan',
  'photo',
  'num1',
  'roleId',
  'roleList',
] satisfies (keyof UserInfo)[];

/** Sign-in, passwords and staff records. */
@Injectable({ providedIn: 'root' })
export class UserService {
  private readonly _requestService = inject(RequestService);

  login(account: Account): Reply<UserSession> {
    return this._requestService.requestByPost({
      url: 'user/userLoginByCompanyFromApp.action',
      params: fields('user', account, ['userName', 'password', 'uownerCode']),
      read: asRecord(UserSession),
    });
  }

  logout(): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'user/userLogout.action',
      read: asOutcome,
    });
  }

  getUserSessionData(): Reply<UserSession> {
    return this._requestService.requestByPostWithToken({
      url: 'user/getUserSessionData.action',
      read: asRecord(UserSession),
    });
  }

  /** Sets the language of the server's messages to this user. */
  changeAdminLang(lang: string): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'user/changeAdminLang.action',
      params: { 'newsUserSession.lang': lang },
      read: asOutcome,
    });
  }

  /** Has a new password sent by mail. */
  sendComUserForgetPwd(params: Params): Reply {
    return this._requestService.requestByPost({
      url: 'email/sendComUserForgetPwd.action',
      params,
      read: asMessage,
    });
  }

  updatePwdByVerifyCode(params: Params): Reply {
    return this._requestService.requestByPost({
      url: 'user/updatePwdByVerifyCode.action',
      params,
      read: asMessage,
    });
  }

  // The staff

  getAllStaffList(params: Params): Reply<UserInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'staff/getAllStaffList.action',
      params,
      read: asList(UserInfo),
    });
  }

  getStaffList(params: Params): Reply<UserInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'staff/getStaffList.action',
      params,
      read: asList(UserInfo),
    });
  }

  getStaffListForPreparePayroll(params: Params): Reply<UserInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'staff/getStaffListForPreparePayroll.action',
      params,
      read: asList(UserInfo),
    });
  }

  getEngineerStaffList(params: Params): Reply<UserInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'staff/getEngineerStaffList.action',
      params,
      read: asList(UserInfo),
    });
  }

  getStaffListWithFunc(params: Params): Reply<UserInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'staff/getStaffListWithFunc.action',
      params,
      read: asList(UserInfo),
    });
  }

  getStaffListByAttr(user: Partial<UserInfo>): Reply<UserInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'user/getHRUserList.action',
      params: fields('user', user, ['userId', 'fullName', 'stat', ...PAGING]),
      read: asList(UserInfo),
    });
  }

  getStaffByAttr(user: Partial<UserInfo>): Reply<UserInfo> {
    return this._requestService.requestByPostWithToken({
      url: 'staff/getStaffByAttr.action',
      params: fields('user', user, ['userId', 'stat']),
      read: asRecord(UserInfo),
    });
  }

  createStaff(user: UserInfo): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'staff/createStaff.action',
      params: fields('user', user, [
        ...NAME_FIELDS,
        'password',
        'confirmPassword',
        ...DETAIL_FIELDS,
      ]),
      read: asOutcome,
    });
  }

  updateStaff(user: UserInfo): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'staff/updateStaff.action',
      params: fields('user', user, ['userId', ...NAME_FIELDS, ...DETAIL_FIELDS]),
      read: asOutcome,
    });
  }

  enableUserList(userIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'user/enableUserList.action',
      params: { userIdList },
      read: asMessage,
    });
  }

  disableUserList(userIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'user/disableUserList.action',
      params: { userIdList },
      read: asMessage,
    });
  }

  deleteUserList(userIdList: Ids): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'user/deleteUserListByStat.action',
      params: { userIdList },
      read: asMessage,
    });
  }

  getStaffAttrById(userId: Id): Reply<StaffAttr | null> {
    return this._requestService.requestByPostWithToken({
      url: 'staff/getStaffAttrByAttr.action',
      params: { 'staffAttr.userId': userId },
      read: asRecordOrNull(StaffAttr),
    });
  }

  saveStaffAttr(staffAttr: StaffAttr, bankAccount: BankAccount): Reply {
    return this._requestService.requestByPostWithToken({
      url: 'staff/saveStaffAttr.action',
      params: {
        ...fields('staffAttr', staffAttr, [
          'userId',
          'departmentId',
          'positionId',
          'joinDate',
          'leaveDate',
          'salaryType',
          'salary',
          'salaryDay',
          'salaryHoliday',
          'salaryHour',
          'overtimeRate',
          'workDay',
          'schedule',
          'attendance',
          'fund',
          'fundDate',
          'fundAccount',
          'levy',
        ]),
        ...fields('bankAccount', bankAccount, [
          'type',
          'bankId',
          'bankBranchId',
          'bankAccount',
          'text2',
        ]),
      },
      read: asOutcome,
    });
  }

  // Approvers

  /** The users who hold the right that "funcVal" names. */
  getUserListByFunc(params: Params): Reply<UserInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'user/getUserListByFunc.action',
      params,
      read: asList(UserInfo),
    });
  }

  /** The staff who can approve the kind of document that "auditType" names. */
  getStaffListByAuditType(params: Params): Reply<UserInfo[]> {
    return this._requestService.requestByPostWithToken({
      url: 'staff/getStaffListByAuditType.action',
      params,
      read: asList(UserInfo),
    });
  }

  getStaffAuditorByAuditType(params: Params): Reply<AuditRel | null> {
    return this._requestService.requestByPostWithToken({
      url: 'staff/getStaffAuditorByAuditType.action',
      params,
      read: asOptional(AuditRel),
    });
  }

  getAuditRelByAttr(params: Params): Reply<AuditRel | null> {
    return this._requestService.requestByPostWithToken({
      url: 'staff/getAuditRelByAttr.action',
      params,
      read: asOptional(AuditRel),
    });
  }
}
