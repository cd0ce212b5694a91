/*
 * Gathers the help texts of six languages under the codes that help.ts stores.
 */
import { Articles } from './article';
import { en } from './en';
import { gu } from './gu';
import { hi } from './hi';
import { mr } from './mr';
import { ta } from './ta';
import { zh } from './zh';

export const languages: Record<string, Articles> = { en, zh, gu, hi, mr, ta };
