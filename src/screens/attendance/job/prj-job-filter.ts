/*
 * Lets the user narrow a list of jobs by staff member, project and dates. The template's fields
 * write straight into the inherited `filter` record, and the bar at the foot acts on the screen
 * itself. The projects on offer come from the lookup service.
 */
import { Component, inject } from '@angular/core';
import { LookupService } from '@app/erp/service/lookup-service';
import { preload } from '@screens/base/loading/loader';
import { FilterPage } from '@screens/base/page/filter-page';
import { formKit } from '@screens/shared/form/form-kit';
import { StaffPick } from '@screens/shared/form/staff-pick';
import { FilterBar } from '@screens/shared/list/filter-bar';
import { StaffAndDates } from '@screens/shared/list/staff-filter';
import { kit } from '@screens/shared/page/kit';

interface JobFilter extends StaffAndDates {
  /**
   * Filled by the project choice, which shows a project's `name` and stores its `prjId`.
   */
  prjId: number;
}

/** Confines the jobs to one staff member, one project and a range of days. */
@Component({
  selector: 'prj-job-filter',
  imports: [FilterBar, formKit, kit, StaffPick],
  template: `
    <screen-page heading="Filter">
      <div class="card">
        <staff-pick [record]="filter" />
        <form-choice
          optional
          label="Project"
          key="prjId"
          text="name"
          [options]="prjList"
          [(value)]="filter.prjId"
        />
        <form-text type="date" label="Start Date" [(value)]="filter.frDate" />
        <form-text type="date" label="End Date" [(value)]="filter.toDate" />
      </div>
      <filter-bar footer [screen]="this" />
    </screen-page>
  `,
})
export class PrjJobFilter extends FilterPage<JobFilter> {
  private readonly lookupService = inject(LookupService);
  protected readonly prjList = preload(() => this.lookupService.getActiveProjects());

  protected blank(): JobFilter {
    // Builds a new object on each call, so that edits made to one filter cannot leak into the next
    // blank one.
    return { staffId: 0, staffName: '', prjId: 0, frDate: '', toDate: '' };
  }
}
