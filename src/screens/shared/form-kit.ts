import { IonInput } from '@ionic/angular/ion-input';
import { IonList } from '@ionic/angular/ion-list';
import { IonTextarea } from '@ionic/angular/ion-textarea';
import { IonToggle } from '@ionic/angular/ion-toggle';
import { FormChoice } from './form-choice';
import { FormMoney } from './form-money';
import { FormPick } from './form-pick';
import { SaveBar } from './save-bar';

/** What a form's template uses, besides the kit. */
export const formKit = [
  FormChoice,
  FormMoney,
  FormPick,
  IonInput,
  IonList,
  IonTextarea,
  IonToggle,
  SaveBar,
] as const;
