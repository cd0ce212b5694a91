/*
 * Loads a staff member and shows two of their attributes in disabled choices. Until the loader has
 * a value, both choices are given undefined, and the load-state element beneath them follows the
 * same loader.
 */
import { Component, inject, Input } from '@angular/core';
import { Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { CITIZENSHIPS, RACES } from '@app/crm/entity/origins';
import { UserInfo } from '@app/crm/entity/user-info';
import { UserService } from '@app/crm/service/user-service';
import { Piece } from '@screens/base/loading/piece';
import { FormChoice } from '@screens/shared/form/form-choice';
import { LoadState } from '@screens/shared/page/load-state';

/** The citizenship and race of a fund's staff member. */
@Component({
  selector: 'staff-origin',
  imports: [FormChoice, LoadState],
  template: `
    @let staff = loader.value;
    <form-choice
      disabled
      label="Citizenship"
      [options]="citizenships"
      [value]="staff?.citizenship"
    />
    <form-choice disabled label="Race" [options]="races" [value]="staff?.race" />
    <load-state [loader]="loader" />
  `,
})
export class StaffOrigin extends Piece<UserInfo> {
  private readonly userService = inject(UserService);
  /** The staff member's id. */
  @Input({ required: true }) owner: Id;
  /**
   * Both lists are kept as members because a template can reach only what its component holds.
   */
  protected readonly citizenships = CITIZENSHIPS;
  protected readonly races = RACES;

  protected read(userId: number): Reply<UserInfo> {
    // The id is the only attribute searched by, so the reply is expected to be one person.
    return this.userService.getStaffByAttr({ userId });
  }
}
