import { Component } from '@angular/core';
import { openTotals, relKit, sides, supplierFilters, Total } from './rel-list';
import { RelMgt } from './rel-mgt';

/** The company's suppliers. */
@Component({
  selector: 'rel-for-supplier',
  templateUrl: './rel-list.html',
  styleUrl: './rel-list.css',
  imports: [relKit],
})
export class RelForSupplier extends RelMgt {
  readonly side = sides.supplier;
  readonly filters = supplierFilters;
  readonly totals: Total[] = [
    { field: 'prodTransTotLatestMon', text: '30 Days Purchase' },
    ...openTotals,
    { field: 'mnyTransTotLatestMon', text: '30 Days Paid' },
  ];
}
