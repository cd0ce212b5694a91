import { Component } from '@angular/core';
import { ProdPicker, prodPickerKit } from '@screens/shared/product/prod-picker';

/** Chooses from all of the company's products. */
@Component({
  selector: 'prod-selector-view',
  templateUrl: '../../shared/product/prod-picker.html',
  imports: [prodPickerKit],
})
export class ProdSelectorView extends ProdPicker {}
