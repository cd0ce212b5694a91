/*
 * Shows a row for each switch whose feature the web site has, and stores a flip at once. The
 * position lives in the switch's own loader, which the page that passes the switches in has to
 * load. Until that gives a value, the control is disabled.
 */
import { Component, inject, Input } from '@angular/core';
import { FuncService } from '@app/cms/service/func-service';
import { Requester } from '@screens/base/page/requester';
import { FormSwitch } from '@screens/shared/form/form-switch';
import { LoadState } from '@screens/shared/page/load-state';
import { Switch } from './switches';

/** Switches that are stored as they are flipped, and turn back if that fails. */
@Component({
  selector: 'switch-list',
  imports: [FormSwitch, LoadState],
  template: `
    <div class="card">
      @for (one of switches; track one) {
        @if (funcService.checkCurrWebSiteFuncByVal(one.feature)) {
          @let position = one.position;
          <load-state [loader]="position" />
          <form-switch
            [label]="one.label"
            [value]="!!position.value"
            [disabled]="position.loading || position.value === undefined"
            (valueChange)="change(one, $event)"
          />
        }
      }
    </div>
  `,
})
export class SwitchList extends Requester {
  protected readonly funcService = inject(FuncService);
  @Input({ required: true }) switches!: Switch[];

  protected async change(one: Switch, isOn: boolean): Promise<void> {
    // Set before the request, so that the control already shows the new position while the reply
    // is awaited.
    one.position.value = isOn;
    const isStored = await this.run(isOn ? one.open() : one.close());
    if (isStored) return this.dialogs.showSuccess('Update successfully');
    // A falsy result counts as a failure: a flip from off to on goes back to off, then the reload
    // has the last word.
    one.position.value = !isOn;
    // It may be stored although the reply got lost.
    await one.position.load();
  }
}
