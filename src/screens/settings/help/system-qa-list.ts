/*
 * Lists the articles of type `PRODRMK_T_APP_QA`; `SystemBaseInfo` does the loading, and this class
 * supplies only the title and the type.
 */
import { Component } from '@angular/core';
import { TypeParam } from '@app/core/entity/type-param';
import { kit } from '@screens/shared/page/kit';
import { SystemBaseInfo } from './system-base-info';

@Component({ selector: 'system-qa-list', templateUrl: './system-base-info.html', imports: [kit] })
export class SystemQaList extends SystemBaseInfo {
  protected readonly title = 'Questions & Answers';
  protected readonly currProdType = TypeParam.PRODRMK_T_APP_QA;
}
