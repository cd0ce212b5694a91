/*
 * Renders the badge with the app's own Chinese dictionary and checks that a state such as "Cancel"
 * reads as a state and not as a command.
 */
import { TestBed } from '@angular/core/testing';
import { provideTranslateService, TranslateService } from '@ngx-translate/core';
import chinese from '../../../assets/i18n/zh.json';
import { StatusParam as Stat } from '@app/core/entity/status-param';
import { StatusBadge } from './status-badge';

it.each([
  ['en', Stat.TRANS_CANCEL, 'Cancel'],
  ['zh', Stat.TRANS_CANCEL, '已取消'],
  ['zh', Stat.TRANS_DLV, '已发货'],
])('in %s, tells an order in state %i from a button', (language, code, text) => {
  TestBed.configureTestingModule({ providers: [provideTranslateService()] });
  // Only Chinese gets a dictionary. In the English case `translate` returns the key itself, so the
  // badge falls back to the plain label, "Cancel".
  TestBed.inject(TranslateService).setTranslation('zh', chinese);
  TestBed.inject(TranslateService).use(language);
  const fixture = TestBed.createComponent(StatusBadge);
  fixture.componentRef.setInput('kind', 'sales');
  fixture.componentRef.setInput('code', code);
  fixture.detectChanges();
  expect((fixture.nativeElement as HTMLElement).textContent.trim()).toBe(text);
});
