/*
 * Shows the product's photo on a button, or a camera when there is none, and lets the user replace
 * it. The chosen photo is uploaded at once, but its path is only written into the given product,
 * so it is the form's save that stores it.
 */
import { Component, EventEmitter, inject, Input, Output } from '@angular/core';
import { IonIcon } from '@ionic/angular/ion-icon';
import { TranslatePipe } from '@ngx-translate/core';
import { cameraOutline } from 'ionicons/icons';
import { PhotoLibrary } from '@screens/shared/photo/photo-library';
import { PhotoPipe } from '@app/core/util/pipes';
import { Prod } from '@app/pms/entity/prod';
import { ProdImgService } from '@app/pms/service/prod-img-service';
import { Requester } from '@screens/base/page/requester';

/** The product's icon. An uploaded one is saved with the product. */
@Component({
  selector: 'prod-icon',
  imports: [IonIcon, PhotoPipe, TranslatePipe],
  template: `
    <button
      [attr.aria-label]="'Photo' | translate"
      [disabled]="readonly"
      (click)="gotoUploadProdIcon()"
    >
      @if (prod.thumbImg) {
        <img alt="" [src]="prod.thumbImg | photo" />
      } @else {
        <ion-icon [icon]="icons.cameraOutline" aria-hidden="true" />
      }
    </button>
  `,
  styles: `
    button {
      display: grid;
      place-items: center;
      width: 96px;
      height: 96px;
      margin: 16px auto 4px;
      padding: 0;
      overflow: hidden;
      border-radius: var(--corner);
      background: var(--card);
      color: var(--quiet);
      font-size: 32px;
    }
    img {
      width: 100%;
      height: 100%;
      object-fit: cover;
    }
  `,
})
export class ProdIcon extends Requester {
  private readonly photoLibrary = inject(PhotoLibrary);
  private readonly prodImgService = inject(ProdImgService);
  protected readonly icons = { cameraOutline };
  @Input({ required: true }) prod!: Prod;
  @Input() readonly = false;
  @Output() readonly changed = new EventEmitter<void>();

  protected async gotoUploadProdIcon(): Promise<void> {
    const photo = await this.photoLibrary.pick();
    // Leaving the photo library without a choice ends here, before any request is sent.
    if (!photo) return;
    // A new product has no id yet, so prodId can be undefined here.
    const path = await this.run(this.prodImgService.uploadProdIcon(this.prod.prodId, photo));
    if (!path) return;
    // The product is changed in place because it is the form's own object; a copy would leave the
    // form saving the old photo. Picture and thumbnail share one path.
    Object.assign(this.prod, { img: path, thumbImg: path });
    this.changed.emit();
  }
}
