import { inject } from '@angular/core';
import { Reply } from '../entity/result';
import { Params } from '../util/fields';
import { Reader } from '../util/readers';
import { RequestService } from './request-service';

/**
 * The base of a service whose operations ask the server. Each names its action, what that answers, and
 * the fields that it takes.
 */
export abstract class ActionService {
  private readonly requestService = inject(RequestService);

  /** Asks as the signed-in user. */
  protected ask<T>(url: string, read: Reader<T>, params?: Params): Reply<T> {
    return this.requestService.requestByPostWithToken({ url, read, params });
  }

  /** Asks as anybody, before the sign-in. */
  protected askWithoutToken<T>(url: string, read: Reader<T>, params: Params): Reply<T> {
    return this.requestService.requestByPost({ url, read, params });
  }

  protected upload<T>(url: string, read: Reader<T>, file: File, params?: Params): Reply<T> {
    return this.requestService.uploadFileWithToken({ url, read, file, params });
  }
}
