/*
 * Covers signing in, resetting passwords, staff records and the search for approvers. Calls made
 * before sign-in, which are login and the two for a forgotten password, go through
 * `askWithoutToken`; the others use `ask`. Records are cut down to listed names by `fields`,
 * mostly under the alias `user`, whereas methods that take `Params` pass them on as they are, so
 * their callers must write the full parameter names.
 */
import { Injectable } from '@angular/core';
import { UserSession } from '@app/core/entity/user-session';
import { ActionService } from '@app/core/service/action-service';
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

/**
 * Holds the credentials that `login` sends under the `user` prefix.
 */
export interface Account {
  userName: string;
  password: string;
  /** The company code, needed when two companies have the same user name. */
  uownerCode?: string;
}

/**
 * Shared by createStaff and updateStaff. It stands apart from DETAIL_FIELDS because createStaff
 * puts the password fields between the two.
 */
const NAME_FIELDS = ['custCode', 'userName', 'firstName', 'lastName'] satisfies (keyof UserInfo)[];

/**
 * A name added here is sent both when a staff member is created and when one is updated.
 */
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
export class UserService extends ActionService {
  /**
   * Reads the reply as a UserSession, the same type that getUserSessionData gives for a user who
   * is already signed in.
   */
  login = (account: Account) =>
    this.askWithoutToken(
      'user/userLoginByCompanyFromApp.action',
      asRecord(UserSession),
      fields('user', account, ['userName', 'password', 'uownerCode']),
    );

  logout = () => this.ask('user/userLogout.action', asOutcome);
  getUserSessionData = () => this.ask('user/getUserSessionData.action', asRecord(UserSession));

  /** Sets the language of the server's messages to this user. */
  changeAdminLang = (lang: string) =>
    this.ask('user/changeAdminLang.action', asOutcome, { 'newsUserSession.lang': lang });

  /** Has a new password sent by mail. */
  sendComUserForgetPwd = (params: Params) =>
    this.askWithoutToken('email/sendComUserForgetPwd.action', asMessage, params);
  /**
   * Belongs after a request for a verification code: like the request for a new password, it runs
   * without a token, since the user can't sign in yet.
   */
  updatePwdByVerifyCode = (params: Params) =>
    this.askWithoutToken('user/updatePwdByVerifyCode.action', asMessage, params);

  // The staff

  getAllStaffList = (params: Params) =>
    this.ask('staff/getAllStaffList.action', asList(UserInfo), params);
  getStaffList = (params: Params) =>
    this.ask('staff/getStaffList.action', asList(UserInfo), params);
  getStaffListForPreparePayroll = (params: Params) =>
    this.ask('staff/getStaffListForPreparePayroll.action', asList(UserInfo), params);
  getEngineerStaffList = (params: Params) =>
    this.ask('staff/getEngineerStaffList.action', asList(UserInfo), params);
  getStaffListWithFunc = (params: Params) =>
    this.ask('staff/getStaffListWithFunc.action', asList(UserInfo), params);

  /**
   * Calls a `user/` action, unlike the staff lists above, and builds its parameters from a
   * UserInfo: `fullName` goes out as `user.fullName`, along with the paging names.
   */
  getStaffListByAttr = (user: Partial<UserInfo>) =>
    this.ask(
      'user/getHRUserList.action',
      asList(UserInfo),
      fields('user', user, ['userId', 'fullName', 'stat', ...PAGING]),
    );

  /**
   * Sends `userId` and `stat` and nothing else, so a name in the argument doesn't narrow the
   * search.
   */
  getStaffByAttr = (user: Partial<UserInfo>) =>
    this.ask(
      'staff/getStaffByAttr.action',
      asRecord(UserInfo),
      fields('user', user, ['userId', 'stat']),
    );

  /**
   * Sends the password and its confirmation, which updateStaff leaves out.
   */
  createStaff = (user: UserInfo) =>
    this.ask(
      'staff/createStaff.action',
      asOutcome,
      fields('user', user, [...NAME_FIELDS, 'password', 'confirmPassword', ...DETAIL_FIELDS]),
    );

  /**
   * Adds `userId` to say whose record changes. A password set on the object isn't sent, so this
   * call can't change it.
   */
  updateStaff = (user: UserInfo) =>
    this.ask(
      'staff/updateStaff.action',
      asOutcome,
      fields('user', user, ['userId', ...NAME_FIELDS, ...DETAIL_FIELDS]),
    );

  enableUserList = (userIdList: Ids) =>
    this.ask('user/enableUserList.action', asMessage, { userIdList });
  disableUserList = (userIdList: Ids) =>
    this.ask('user/disableUserList.action', asMessage, { userIdList });
  /**
   * These bulk methods take user ids, the `userId` of UserInfo, under the one parameter name
   * `userIdList`.
   */
  deleteUserList = (userIdList: Ids) =>
    this.ask('user/deleteUserListByStat.action', asMessage, { userIdList });

  /**
   * Takes a user's id, not an id of the attributes, and writes the prefixed name by hand because
   * there is no record to pick it from. The result can be null, so callers must allow for a user
   * without attributes.
   */
  getStaffAttrById = (userId: Id) =>
    this.ask('staff/getStaffAttrByAttr.action', asRecordOrNull(StaffAttr), {
      'staffAttr.userId': userId,
    });

  /**
   * Saves two records in one request. The prefixes keep them apart: the account's `type` goes out
   * as `bankAccount.type`, and its number field as `bankAccount.bankAccount`. `userId` is sent
   * with the attributes alone, so it has to be set there.
   */
  saveStaffAttr = (staffAttr: StaffAttr, bankAccount: BankAccount) =>
    this.ask('staff/saveStaffAttr.action', asOutcome, {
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
    });

  // Approvers

  /** The users who hold the right that "funcVal" names. */
  getUserListByFunc = (params: Params) =>
    this.ask('user/getUserListByFunc.action', asList(UserInfo), params);

  /** The staff who can approve the kind of document that "auditType" names. */
  getStaffListByAuditType = (params: Params) =>
    this.ask('staff/getStaffListByAuditType.action', asList(UserInfo), params);
  /**
   * Reads one optional AuditRel, where getStaffListByAuditType reads a list of users.
   */
  getStaffAuditorByAuditType = (params: Params) =>
    this.ask('staff/getStaffAuditorByAuditType.action', asOptional(AuditRel), params);
  getAuditRelByAttr = (params: Params) =>
    this.ask('staff/getAuditRelByAttr.action', asOptional(AuditRel), params);
}
