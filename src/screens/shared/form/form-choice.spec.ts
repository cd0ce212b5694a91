import { Component } from '@angular/core';
import { TestBed } from '@angular/core/testing';
import { TranslateService } from '@ngx-translate/core';
import { open } from '@testing/open';
import { FormChoice } from './form-choice';

@Component({
  imports: [FormChoice],
  template: `
    <form-choice label="Kind" [options]="[{ code: 1, text: 'Service' }]" />
    <form-choice label="Category" key="id" text="name" [options]="[{ id: 1, name: 'Service' }]" />
  `,
})
class Choices {}

it("translates the text of a code, but not a name of the user's own", async () => {
  const { text, waitForReplies } = await open(Choices);
  const translate = TestBed.inject(TranslateService);
  translate.setTranslation('zh', { Service: '服务' });
  translate.use('zh');
  await waitForReplies();
  expect(text()).toMatch(/Kind.* 服务 .*Category.* Service/);
});
