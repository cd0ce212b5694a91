import { IonInput } from '@ionic/angular/ion-input';
import { FormChoice } from '@screens/shared/form/form-choice';
import { FormMoney } from '@screens/shared/form/form-money';
import { FormNote } from '@screens/shared/form/form-note';
import { FormNumber } from '@screens/shared/form/form-number';
import { FormPick } from '@screens/shared/form/form-pick';
import { FormRemarks } from '@screens/shared/form/form-remarks';
import { FormSwitch } from '@screens/shared/form/form-switch';
import { FormText } from '@screens/shared/form/form-text';
import { SaveBar } from '@screens/shared/form/save-bar';
import { TypingStart } from '@screens/shared/form/typing-start';

/** What a form's template uses, besides the kit. */
export const formKit = [
  FormChoice,
  FormMoney,
  FormNote,
  FormNumber,
  FormPick,
  FormRemarks,
  FormSwitch,
  FormText,
  IonInput,
  SaveBar,
  TypingStart,
] as const;
