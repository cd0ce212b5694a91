/*
 * Hands a section and the caller's row template to `section-card.html`, which does the rendering.
 */
import { Component, ContentChild, Input } from '@angular/core';
import { NgTemplateOutlet } from '@angular/common';
import { ListSection } from '@screens/base/list/list-section';
import { CardTitle } from '../page/card-title';
import { EmptyRow } from '../page/empty-row';
import { LoadState } from '../page/load-state';
import { RowTemplate } from './record-list';
import { RowOptions } from './row-options';

/** Renders a section: its title, its add button and its rows with their options. */
@Component({
  selector: 'section-card',
  imports: [CardTitle, EmptyRow, LoadState, NgTemplateOutlet, RowOptions],
  templateUrl: './section-card.html',
})
export class SectionCard<T extends object> {
  @Input({ required: true }) section!: ListSection<T>;
  /**
   * Found among the content between this component's tags. Angular sets it after the constructor
   * and `ngOnInit` have run, so read it no earlier than `ngAfterContentInit`.
   */
  @ContentChild(RowTemplate) protected row!: RowTemplate<T>;
}
