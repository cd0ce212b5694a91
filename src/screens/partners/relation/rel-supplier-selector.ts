import { Component } from '@angular/core';
import { relKit, sides, supplierFilters } from './rel-list';
import { RelSelector } from './rel-selector';

/** Chooses the supplier of a payment. */
@Component({
  selector: 'rel-supplier-selector',
  templateUrl: './rel-list.html',
  styleUrl: './rel-list.css',
  imports: [relKit],
})
export class RelSupplierSelector extends RelSelector {
  readonly side = sides.supplier;
  readonly filters = supplierFilters;
}
