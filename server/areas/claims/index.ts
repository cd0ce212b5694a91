import { Domain } from '@server/areas/domain';
import * as tables from './tables';

export const claimsDomain: Domain = { actions: {}, tables };
