/*
 * Offers three text functions to templates as pipes, each function serving directly as
 * `transform`. `__decorate` applies `Pipe` and its result replaces the class before the export, so
 * importers get the decorated one.
 */
import { __decorate } from 'tslib';
import { Pipe } from '@angular/core';
import { getAddrData, getAddrDataInLine, replaceKeyData } from './data-display';
let TextPipe = class TextPipe {
  transform = replaceKeyData;
};
TextPipe = __decorate([Pipe({ name: 'text' })], TextPipe);
export { TextPipe };
let AddressPipe = class AddressPipe {
  transform = getAddrData;
};
AddressPipe = __decorate([Pipe({ name: 'address' })], AddressPipe);
export { AddressPipe };
let AddressLinePipe = class AddressLinePipe {
  transform = getAddrDataInLine;
};
AddressLinePipe = __decorate([Pipe({ name: 'addressLine' })], AddressLinePipe);
export { AddressLinePipe };
