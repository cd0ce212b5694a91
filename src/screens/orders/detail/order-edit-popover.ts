import { Component } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { Needed } from '@screens/base/navigation/params';

/** A popover with the one entry "Edit". */
@Component({
  selector: 'order-edit-popover',
  imports: [IonItem],
  template: `<ion-item button [detail]="false" (click)="owner.gotoEditOrder()">Edit</ion-item>`,
})
export class OrderEditPopover {
  /** The screen that shows the popover. */
  owner!: Needed<{ gotoEditOrder(): unknown }>;
}
