/*
 * Lists the service enquiries by means of one query object, which holds the order, the status and
 * the range of days. An enquiry passed as a parameter narrows the first list to its status, and
 * pulling the list down clears the status and the days again. A row leads to the detail page or,
 * where the right and the status allow it, can be deleted in place.
 */
import { Component, inject, OnInit, viewChild } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { FuncParam } from '@app/core/entity/func-param';
import { isRentalDeleteable } from '@app/core/entity/status-rules';
import { getDisplayDayFromDB } from '@app/core/util/data-converter';
import { RentalServiceEnquiry } from '@app/oas/entity/rental-service-enquiry';
import { RentalServiceEnquiryService } from '@app/oas/service/rental-service-enquiry-service';
import { ListPage } from '@screens/base/list/list-page';
import { RowOption } from '@screens/base/list/row-option';
import { FilterButton } from '@screens/shared/list/filter-button';
import { kit } from '@screens/shared/page/kit';

/** The customers' service enquiries, the newest first. */
@Component({
  selector: 'rental-service-enquiry-mgt',
  templateUrl: './rental-service-enquiry-mgt.html',
  imports: [FilterButton, kit],
})
export class RentalServiceEnquiryMgt
  extends ListPage<RentalServiceEnquiry, void, RentalServiceEnquiry>
  implements OnInit
{
  private readonly enquiryService = inject(RentalServiceEnquiryService);
  private readonly serviceCreate = inject(FuncService).checkCurrUserFuncByVal(
    FuncParam.RENTAL_SERVICE_CREATE,
  );
  /**
   * A required view query throws if it is read before the view exists, so it is read in the
   * pull-down handler and not in ngOnInit.
   */
  private readonly filterButton = viewChild.required(FilterButton);

  /** Only the enquiries with its status are listed, until the list is pulled down. */
  currRentalServiceEnquiry?: RentalServiceEnquiry;
  readonly query = Object.assign(new RentalServiceEnquiry(), {
    ordering: ' enquiry.crtDate DESC ',
  });
  override readonly options: RowOption<RentalServiceEnquiry>[] = [
    {
      text: 'Delete',
      color: 'danger',
      // Both must hold: the user's right to create service orders, read once for the page, and a
      // status of this row that permits deleting.
      show: ({ stat }) => this.serviceCreate && isRentalDeleteable(stat),
      run: (enquiry) => this.deleteRentalServiceEnquiry(enquiry),
    },
  ];
  protected readonly day = ({ crtDate }: RentalServiceEnquiry) => getDisplayDayFromDB(crtDate);
  /**
   * Pulling down goes through this object, so it runs the clearing method below and not just a
   * plain refresh.
   */
  protected readonly refresher = { load: () => this.refreshRentalServiceEnquiryList() };

  ngOnInit(): void {
    // The parameter is set by now, which it was not when query was built. Without an enquiry the
    // status becomes undefined, which the check in the pull-down treats as no filter.
    this.query.stat = this.currRentalServiceEnquiry?.stat;
  }

  protected fetch(query: RentalServiceEnquiry) {
    return this.enquiryService.getRentalServiceEnquiryList(query);
  }

  /** Shows all enquiries again, whatever their status and day. */
  refreshRentalServiceEnquiryList(): Promise<void> {
    const { stat, frDate, toDate } = this.query;
    // With a status set and no days, this test fails, so the filter is cleared and the list
    // loaded. The next pull finds 0 and two empty days and only refreshes.
    if (!stat && !frDate && !toDate) return this.refresh();
    Object.assign(this.query, { stat: 0, frDate: '', toDate: '' });
    this.filterButton().reset();
    return this.load();
  }

  protected gotoRentalServiceEnquiryDetail(enquiry: RentalServiceEnquiry): Promise<void> {
    return this.navigation.push('RentalServiceEnquiryDetail', {
      currRentalServiceEnquiry: enquiry,
    });
  }

  private deleteRentalServiceEnquiry({ enquiryId }: RentalServiceEnquiry): Promise<void> {
    return this.changeAndRefresh(
      this.enquiryService.deleteRentalServiceEnquiryListByStat(enquiryId),
    );
  }
}
