import { IonInput, IonList, IonTextarea, IonToggle } from '@ionic/angular';
import { FormChoice } from './form-choice';
import { SaveBar } from './save-bar';

/** What a form's template uses, besides the kit. */
export const formKit = [FormChoice, IonInput, IonList, IonTextarea, IonToggle, SaveBar] as const;
