/*
 * Shows four tag choices for a product and converts them between the form and the product's text
 * fields. The table `TAGS` drives all of it: the template draws a select for each row, `readTags`
 * parses the stored texts into codes, and `storedTags` turns the codes back into text. The
 * component edits the `Tags` object in place between these two steps.
 */
import { Component, Input } from '@angular/core';
import { IonItem } from '@ionic/angular/ion-item';
import { IonSelect } from '@ionic/angular/ion-select';
import { IonSelectOption } from '@ionic/angular/ion-select-option';
import { TranslatePipe } from '@ngx-translate/core';
import { stringToInt, stringToIntArray } from '@app/core/util/data-converter';
import { commaList } from '@app/core/util/fields';
import { Prod } from '@app/pms/entity/prod';

/**
 * Each name here needs a row in `TAGS`, or `readTags` returns an object that lacks it.
 */
type TagList = 'scenesTagIdList' | 'roleTagIdList' | 'customTagIdList' | 'classificationTagIdList';

/** The codes of the chosen tags: a list where several can be chosen, else one or 0. */
export type Tags = Record<TagList, number | number[]>;

/**
 * The code is what gets stored and the text is only shown, so a text can be reworded but a code
 * cannot be given another meaning without changing what saved products say.
 */
interface Tag {
  code: number;
  text: string;
}

interface TagChoice {
  name: TagList;
  /** Where the product stores the choice. */
  field: 'text3' | 'text4' | 'text5' | 'text6';
  label: string;
  /**
   * Sets both the kind of select and the parser in `readTags`, so switching it also changes how
   * texts already stored are read.
   */
  multiple: boolean;
  tags: Tag[];
}

const TAGS: TagChoice[] = [
  {
    name: 'scenesTagIdList',
    field: 'text3',
    label: 'Environment',
    multiple: true,
    tags: [
      { code: 1, text: 'Print Room' },
      { code: 2, text: 'Meeting Room' },
      { code: 3, text: 'Recreation Room' },
      { code: 4, text: 'Front Desk' },
      { code: 5, text: 'Retail Store' },
      { code: 6, text: 'Staff Hostel' },
      { code: 7, text: 'Security Monitoring' },
      { code: 8, text: 'Smart Office' },
      { code: 9, text: 'Data Room' },
      { code: 10, text: 'Smart Classroom' },
      { code: 11, text: 'Mobile Commerce' },
    ],
  },
  {
    name: 'roleTagIdList',
    field: 'text4',
    label: 'Role Tag',
    multiple: false,
    tags: [
      { code: 1, text: 'Individuals' },
      { code: 2, text: 'Department Tag' },
      { code: 3, text: 'Enterprise' },
      { code: 4, text: 'Manufacture' },
    ],
  },
  {
    name: 'customTagIdList',
    field: 'text5',
    label: 'Personalization',
    multiple: true,
    tags: [
      { code: 1, text: 'High Cost-Effective' },
      { code: 2, text: 'High Reliability' },
      { code: 3, text: 'Eco-Friendly' },
      { code: 4, text: 'Basic Model' },
      { code: 5, text: 'Fashion Trends' },
      { code: 6, text: 'Worry-Free Service' },
    ],
  },
  {
    name: 'classificationTagIdList',
    field: 'text6',
    label: 'Popularity',
    multiple: false,
    tags: [
      { code: 1, text: 'Best Seller' },
      { code: 2, text: 'Slow Mover' },
      { code: 3, text: 'Popular Product' },
      { code: 4, text: 'Low Stock' },
    ],
  },
];

/** The tags by which an office-automation site sorts its products. */
@Component({
  selector: 'prod-tags',
  imports: [IonItem, IonSelect, IonSelectOption, TranslatePipe],
  template: `
    @for (row of rows; track row.field) {
      <ion-item>
        <ion-select
          [cancelText]="'Cancel' | translate"
          [okText]="'OK' | translate"
          [multiple]="row.multiple"
          [value]="tags[row.name]"
          (ionChange)="tags[row.name] = $event.detail.value ?? 0"
        >
          <span slot="label" class="field-label">{{ row.label | translate }}</span>
          @for (tag of row.tags; track tag) {
            <ion-select-option [value]="tag.code">{{ tag.text | translate }}</ion-select-option>
          }
        </ion-select>
      </ion-item>
    }
  `,
})
export class ProdTags {
  /**
   * The select writes into this object, so whoever passed it in sees each choice without an output
   * event. A null choice is written as 0.
   */
  @Input({ required: true }) tags!: Tags;
  protected readonly rows = TAGS;
}

export function readTags(prod: Prod): Tags {
  // Each row gives a pair of name and parsed value: a product whose `text4` is '3' gets 3 as its
  // `roleTagIdList`.
  const chosen = TAGS.map(({ name, field, multiple }) => [
    name,
    (multiple ? stringToIntArray : stringToInt)(prod[field]),
  ]);
  // `Object.fromEntries` loses the key names, so the cast restores them. It holds because `TAGS`
  // covers all four.
  return Object.fromEntries(chosen) as Tags;
}

/**
 * The tags as the product stores them: each of several is followed by a comma, and a single one stands
 * alone. They are empty unless the site is for office automation.
 */
export function storedTags(tags: Tags, office: boolean): Partial<Prod> {
  // The value's shape decides here, not `multiple`: [2, 5] becomes '2,5,', 3 becomes '3', and 0
  // becomes '0'.
  const textOf = (chosen: number | number[]) =>
    Array.isArray(chosen) ? commaList(chosen) : String(chosen);
  // All four fields are present even when `office` is false, so merging the result into a product
  // clears tags it had before.
  return Object.fromEntries(
    TAGS.map(({ name, field }) => [field, office ? textOf(tags[name]) : '']),
  );
}
