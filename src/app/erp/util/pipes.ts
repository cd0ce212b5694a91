import { Pipe, PipeTransform } from '@angular/core';
import { getAddrData, getAddrDataInLine, replaceKeyData } from './data-display';

@Pipe({ name: 'text' })
export class TextPipe implements PipeTransform {
  readonly transform = replaceKeyData;
}

@Pipe({ name: 'address' })
export class AddressPipe implements PipeTransform {
  readonly transform = getAddrData;
}

@Pipe({ name: 'addressLine' })
export class AddressLinePipe implements PipeTransform {
  readonly transform = getAddrDataInLine;
}
