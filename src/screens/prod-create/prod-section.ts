import { Directive, Input } from '@angular/core';
import { Prod } from '@app/pms/entity/prod';
import { Section } from '../base/section';
import { kit } from '../shared/kit';
import { SectionCard } from '../shared/section-card';

/** What the template that all sections share uses. */
export const sectionKit = [SectionCard, kit] as const;

/** Rows that belong to a product, each with a number. */
@Directive()
export abstract class ProdSection<T extends object> extends Section<T> {
  @Input({ required: true }) prod!: Prod;

  protected abstract nameOf(row: T): string | undefined;
  protected abstract numberOf(row: T): string;
}
