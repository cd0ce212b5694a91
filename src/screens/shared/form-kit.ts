import { IonList } from '@ionic/angular/ion-list';
import { FormChoice } from './form-choice';
import { FormMoney } from './form-money';
import { FormNote } from './form-note';
import { FormNumber } from './form-number';
import { FormPick } from './form-pick';
import { FormSwitch } from './form-switch';
import { FormText } from './form-text';
import { SaveBar } from './save-bar';

/** What a form's template uses, besides the kit. */
export const formKit = [
  FormChoice,
  FormMoney,
  FormNote,
  FormNumber,
  FormPick,
  FormSwitch,
  FormText,
  IonList,
  SaveBar,
] as const;
