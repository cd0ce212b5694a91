/*
 * Lists the locations of the session's owner by plugging the location service into the shared
 * setup list. Status actions send the id of the chosen row, and the form is opened with an id for
 * editing or with none for adding.
 */
import { Component, inject } from '@angular/core';
import { TransLocation } from '@app/fms/entity/trans-location';
import { TransLocationService } from '@app/fms/service/trans-location-service';
import { statusOptions } from '@screens/base/list/status-options';
import { SetupList } from '@screens/shared/list/setup-list';
import { kit } from '@screens/shared/page/kit';

/** The company's locations, in every status. */
@Component({
  selector: 'trans-location-mgt',
  templateUrl: '../../shared/list/setup-list.html',
  imports: [kit],
})
export class TransLocationMgt extends SetupList<TransLocation> {
  private readonly service = inject(TransLocationService);

  protected readonly title = 'Trans. Location List';
  /**
   * Key of the cached location list that forms offer; without it a renamed or disabled location
   * could linger there.
   */
  protected override readonly lookups = ['S_K_TRANS_LOCATION_LIST'] as const;
  override readonly options = [
    this.editOption,
    ...statusOptions<TransLocation>(this, {
      enable: (row) => this.service.enableTransLocationList(row.transLocationId),
      disable: (row) => this.service.disableTransLocationList(row.transLocationId),
      delete: (row) => this.service.deleteTransLocationList(row.transLocationId),
    }),
  ];

  protected fetch() {
    return this.service.getCompanyTransLocationList({
      owner: this.shareDataService.userSession.owner,
    });
  }

  /**
   * The optional chaining covers adding, where there is no row and the form must get an undefined
   * id.
   */
  protected openForm(row?: TransLocation) {
    return this.navigation.push('TransLocationCreate', { transLocationId: row?.transLocationId });
  }
}
