/*
 * Renders small host components around `form-choice` and compares the text they show. One test
 * covers which option texts are translated, the other what stands for a stored value that the
 * options lack.
 */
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

// Both lists offer "Service", but the second sets `text="name"`. Only the default field, `text`,
// goes through translation.
it("translates the text of a code, but not a name of the user's own", async () => {
  const { text, waitForReplies } = await open(Choices);
  const translate = TestBed.inject(TranslateService);
  translate.setTranslation('zh', { Service: '服务' });
  translate.use('zh');
  await waitForReplies();
  expect(text()).toMatch(/Kind.* 服务 .*Category.* Service/);
});

/**
 * Against the single option 1, the value 0 counts as nothing chosen, 1 is found and 2 is missing.
 * The last field misses 2 as well, but has a former name to show.
 */
@Component({
  imports: [FormChoice],
  template: `
    @for (value of [0, 1, 2]; track value) {
      <form-choice label="Type" [options]="[{ code: 1, text: 'Meals' }]" [value]="value" />
    }
    <form-choice
      label="Type"
      former="Transport"
      [options]="[{ code: 1, text: 'Meals' }]"
      [value]="2"
    />
  `,
})
class StoredChoices {}

it('names a stored value that is no longer offered', async () => {
  const { text } = await open(StoredChoices);
  expect(text()).toBe('Type Meals Type Meals Type No longer available Meals Type Transport Meals');
});
