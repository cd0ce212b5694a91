import { Component } from '@angular/core';
import { StockDetail, stockDetailKit } from './stock-detail';

/** The detail that the warehouses' stock list opens. */
@Component({
  selector: 'invt-detail-for-wh',
  templateUrl: './stock-detail.html',
  imports: [stockDetailKit],
})
export class InvtDetailForWH extends StockDetail {}
