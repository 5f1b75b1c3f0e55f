import { contains, equal, pageOf } from '../collection';
import type { Company } from '../company';
import { fleetOf } from '../data/fleet';
import { get } from '../router';

type Resource = { status: string; name?: string; plateNo?: string };

const resources = (path: `/${string}`, rowsOf: (company: Company) => Resource[]) =>
  get(path, 'erp:delivery-resource:view', ({ query, company }) =>
    pageOf(rowsOf(company), query, {
      status: equal((row) => row.status),
      keyword: contains((row) => [row.name, row.plateNo]),
    }),
  );

export const routes = [
  resources('/warehouse/delivery/drivers', (company) => fleetOf(company).drivers),
  resources('/warehouse/delivery/vehicles', (company) => fleetOf(company).vehicles),
  resources('/warehouse/delivery/routes', (company) => fleetOf(company).routes),
];
