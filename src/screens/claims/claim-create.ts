/*
 * Tells the staff request form how to load, start, identify and save a claim. An existing claim is
 * fetched by its id and its stored date turned into the form's day; without an id there is nothing
 * to read, and a blank claim for the signed-in user, dated today, is the starting point. Saving
 * hands the claim to the claim service in both cases.
 */
import { Component, inject } from '@angular/core';
import { FuncParam } from '@app/core/entity/func-param';
import { dataOf, Reply } from '@app/core/entity/result';
import { today } from '@app/core/entity/today';
import { getDayFromDB } from '@app/core/util/data-converter';
import { Id } from '@app/core/util/fields';
import { Claim } from '@app/crm/entity/claim';
import { ClaimService } from '@app/crm/service/claim-service';
import { formKit } from '@screens/shared/form/form-kit';
import { StaffPick } from '@screens/shared/form/staff-pick';
import { kit } from '@screens/shared/page/kit';
import { StaffRequestForm } from '@screens/shared/staff-request/staff-request-form';
import { ClaimFiles } from './claim-files';

/** Claims an expense, or changes a claim that is neither verified nor approved. */
@Component({
  selector: 'claim-create',
  templateUrl: './claim-create.html',
  imports: [ClaimFiles, formKit, kit, StaffPick],
})
export class ClaimCreate extends StaffRequestForm<Claim> {
  private readonly claimService = inject(ClaimService);

  claimId: Id;
  protected readonly typeLookup = 'S_K_HR_CLAIMTYPE_LIST';
  protected readonly approverRights = [FuncParam.CLAIMAUDIT, FuncParam.CLAIMAUDIT_NONHR];

  protected async readRequest(): Promise<Claim | undefined> {
    // The id of the record at hand goes before the screen's parameter. The list passes 0 for a new
    // claim, which `||` and the check below treat as no id.
    const claimId = this.record?.claimId || this.claimId;
    if (!claimId) return undefined;
    const stored = await dataOf(this.claimService.getClaimById(claimId));
    const crtDate = getDayFromDB(stored.crtDate);
    // These overrides have to follow the spread, or the stored values would win. An update then
    // posts no `claim.curr`.
    return { ...stored, crtDate, curr: undefined, auditor: undefined };
  }

  protected newRequest(): Claim {
    return { ...new Claim(), ...this.signedInStaff, crtDate: today(), claimId: this.claimId };
  }

  protected idOf({ claimId }: Claim): Partial<Claim> {
    return { claimId };
  }

  protected saveRequest(claim: Claim): Reply<Claim | true> {
    return this.claimService.saveClaim(claim);
  }
}
