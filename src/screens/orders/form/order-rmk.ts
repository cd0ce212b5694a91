/*
 * Edits one remark in two modes, decided by whether both owner and ownerType are set. With both,
 * the remark is read and written through RmkService. If either is missing, reading begins with a
 * fresh Rmk and writing just answers true without any request.
 */
import { Component, inject } from '@angular/core';
import { answer, Reply } from '@app/core/entity/result';
import { Id } from '@app/core/util/fields';
import { Rmk } from '@app/erp/entity/rmk';
import { LookupService } from '@app/erp/service/lookup-service';
import { RmkService } from '@app/erp/service/rmk-service';
import { preload } from '@screens/base/loading/loader';
import { FormPage } from '@screens/base/page/form-page';
import { formKit } from '@screens/shared/form/form-kit';
import { kit } from '@screens/shared/page/kit';

/** A remark, typed or put together from the notes that the company keeps. */
@Component({
  selector: 'order-rmk',
  templateUrl: './order-rmk.html',
  styleUrl: './order-rmk.css',
  imports: [formKit, kit],
})
export class OrderRmk extends FormPage<Rmk> {
  private readonly rmkService = inject(RmkService);
  private readonly lookupService = inject(LookupService);

  /**
   * The id of the remark's record. Without it the text isn't stored, only returned to the opener.
   */
  owner: Id;
  ownerType: Id;

  protected readonly currProdNotList = preload(() =>
    this.lookupService.get('S_K_TRANS_PRODNOTE_LIST'),
  );

  protected read(): Reply<Rmk> {
    const { owner, ownerType: type } = this;
    const rmk = Object.assign(new Rmk(), { owner, type });
    return this.isBound ? this.rmkService.getRmkByAttr(rmk) : this.begin(rmk);
  }

  protected write(rmk: Rmk): Reply {
    return this.isBound ? this.rmkService.createRmk(rmk) : answer(true);
  }

  /**
   * Joins a kept note to what is already there: "a" and then "b" give "a,b". Empty or missing
   * parts are filtered out, so the first note gets no comma in front.
   */
  protected selectOrderNote(rmk: Rmk, note: Rmk): void {
    rmk.rmk1 = [rmk.rmk1, note.rmk1].filter(Boolean).join(',');
    // The text changes in code here and not by typing, so the edit is marked by hand.
    this.isEdited = true;
  }

  /**
   * An id of 0 counts as missing, like undefined.
   */
  private get isBound(): boolean {
    return !!this.owner && !!this.ownerType;
  }
}
