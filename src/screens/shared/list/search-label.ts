import { Directive, ElementRef, inject, Input, OnChanges } from '@angular/core';

/** Names a search field after its placeholder. Ionic calls each one "search text". */
@Directive({ selector: 'ion-searchbar' })
export class SearchLabel implements OnChanges {
  private readonly bar = inject<ElementRef<HTMLIonSearchbarElement>>(ElementRef).nativeElement;
  @Input({ required: true }) placeholder!: string;

  async ngOnChanges(): Promise<void> {
    (await this.bar.getInputElement()).ariaLabel = this.placeholder;
  }
}
