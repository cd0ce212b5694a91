/*
 * Lets templates format addresses: each pipe's `transform` is the imported function itself, so
 * template arguments reach it unchanged.
 */
import { Pipe, PipeTransform } from '@angular/core';
import { getAddrData, getAddrDataInLine } from '../entity/address-text';

@Pipe({ name: 'address' })
export class AddressPipe implements PipeTransform {
  readonly transform = getAddrData;
}

@Pipe({ name: 'addressLine' })
export class AddressLinePipe implements PipeTransform {
  readonly transform = getAddrDataInLine;
}
