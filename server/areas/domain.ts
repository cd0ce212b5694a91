import { Area } from '@server/channel/action';
import { DemoUsers } from '@server/demo/demo-user';
import { DocumentKind } from '@server/documents/kind';
import { Shape } from '@server/store/table';
import { Starter } from './company/create-company';

/** What one business domain adds to the server. */
export interface Domain {
  /** Its actions, under the first part of their path: "prod" for "prod/getProdList". */
  actions: Record<string, Area[]>;
  /** Its `tables.ts`, imported whole. */
  tables?: Record<string, Shape>;
  /** The kinds of document that it declares. */
  documents?: DocumentKind[];
  /** Adds the records that every new company gets. */
  starter?: Starter;
  /** Adds its records to the demo companies. */
  demo?: (user: DemoUsers) => void;
}

/** The actions of all domains by area. Throws if a path is defined twice. */
export function joinActions(domains: Domain[]): Record<string, Area> {
  const areas: Record<string, Area> = {};
  for (const [area, groups] of domains.flatMap(({ actions }) => Object.entries(actions))) {
    const joined = (areas[area] ??= {});
    for (const [name, action] of groups.flatMap((group) => Object.entries(group))) {
      if (Object.hasOwn(joined, name)) {
        throw new Error(`The action ${area}/${name} is defined twice`);
      }
      joined[name] = action;
    }
  }
  return areas;
}
