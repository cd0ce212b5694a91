/*
 * Shows one article that a list has passed on. `read` takes the text from the device if it is kept
 * there and otherwise from the server; pulling the page down skips the device. Until a record is
 * there, the heading uses the title of the article passed in.
 */
import { Component, inject } from '@angular/core';
import { answer, mapReply, Reply } from '@app/core/entity/result';
import { ProdRmkLocalService } from '@app/erp/service/prod-rmk-local-service';
import { ProdRmk } from '@app/pms/entity/prod-rmk';
import { ProdRmkService } from '@app/pms/service/prod-rmk-service';
import { Needed } from '@screens/base/navigation/params';
import { DetailPage } from '@screens/base/page/detail-page';
import { kit } from '@screens/shared/page/kit';

/** An article of the help. Angular sanitises its markup. */
@Component({
  selector: 'system-prod-rmk-detail',
  imports: [kit],
  template: `
    <screen-page heading="Helps" [recordName]="(record ?? currProdRmk).text2">
      <pull-refresh [screen]="refresher" />
      @if (record) {
        <article class="card">
          <h2>{{ record.text2 }}</h2>
          <div [innerHTML]="record.rmk"></div>
        </article>
      }
    </screen-page>
  `,
  styles: `
    article {
      padding: 16px 16px 4px;
      line-height: 1.5;
      overflow-wrap: anywhere;
    }
    h2 {
      margin: 0;
      font-size: 1.125rem;
      font-weight: 600;
    }
    div {
      overflow-x: auto;
    }
  `,
})
export class SystemProdRmkDetail extends DetailPage<ProdRmk> {
  private readonly prodRmkLocalService = inject(ProdRmkLocalService);
  private readonly prodRmkService = inject(ProdRmkService);

  /** The article as its list has it, which may be without its text. */
  currProdRmk!: Needed<ProdRmk>;
  protected readonly refresher = { load: () => this.refreshCurrViewDataList() };
  /** An article that was pulled down comes from the server. */
  private isPulled = false;

  /**
   * The flag has to be set before `load`, because `read` looks at it. Nothing here sets it back,
   * so later loads of this page go to the server too.
   */
  refreshCurrViewDataList(): Promise<void> {
    this.isPulled = true;
    return this.load();
  }

  protected read(): Reply<ProdRmk> {
    const { prodRmkId } = this.currProdRmk;
    // Without an id there is nothing to look up, so the article is shown as it was passed.
    if (!prodRmkId) return answer(this.currProdRmk);
    // False after a pull and empty when the device has no copy; both lead to the server.
    const kept = !this.isPulled && this.prodRmkLocalService.getProdRmkById(prodRmkId);
    return kept ? answer(kept) : this.loadingCurrProdRmkDataFromServe();
  }

  private loadingCurrProdRmkDataFromServe(): Reply<ProdRmk> {
    const article = this.currProdRmk;
    const text = this.prodRmkService.getProdRmkDataById(article.prodRmkId);
    // The server's reply is the text alone. It is put into a copy of the list's article, which
    // supplies the title and the other fields.
    return mapReply(text, (rmk) => ({ ...article, rmk }));
  }
}
