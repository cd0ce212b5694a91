/*
 * Edits the four fields that products and devices share, of which only the quantity is marked as
 * required.
 */
import { Component, Input } from '@angular/core';
import { formKit } from '@screens/shared/form/form-kit';

/** What is typed for a contract's product, and for an installed device. */
@Component({
  selector: 'item-fields',
  imports: [formKit],
  template: `
    <div class="card">
      <form-text label="Brand" [(value)]="item.prodBrand" />
      <form-text label="Model" [(value)]="item.prodModel" />
      <form-number required label="Qty." [(value)]="item.qtyProd" />
      <form-note label="Remark" [(value)]="item.rmk" />
    </div>
  `,
})
export class ItemFields {
  /**
   * The two-way bindings write straight into this object, so the parent's record changes while the
   * user types.
   */
  @Input({ required: true }) item!: {
    prodBrand?: string;
    prodModel?: string;
    qtyProd?: number;
    rmk?: string;
  };
}
