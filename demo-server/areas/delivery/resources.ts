import { contains, equal, mapPage, nextId, pageOf, rowWith } from '../../collection';
import type { Company } from '../../company';
import { deliveryTasksOf } from '../../data/deliveryTasks';
import { fleetOf, type DeliveryRoute, type Driver, type Vehicle } from '../../data/fleet';
import { roles } from '../../people';
import { get, post, put, refuse } from '../../router';
import { now, numberOf, optionalText, textOf } from '../../values';
import type { Text } from '../../words';

type Body = Record<string, unknown>;

/** A form sends what it knows; what it leaves out is cleared. */
const optionalNumber = (value: unknown) => (value === undefined ? undefined : numberOf(value));

const common = (body: Body) => ({
  remark: optionalText(body.remark),
  status: body.status === 'inactive' ? 'inactive' : 'active',
});

const needed = (value: unknown) => textOf(value) || refuse('Code and name are needed.');

const vehicleFacts = (body: Body): Omit<Vehicle, 'id'> => ({
  ...common(body),
  plateNo: needed(body.code),
  vehicleType: needed(body.name),
  capacity: optionalNumber(body.capacity),
  volume: optionalNumber(body.volume),
  updatedAt: now(),
});

const routeFacts = (body: Body): Omit<DeliveryRoute, 'id'> => ({
  ...common(body),
  code: needed(body.code),
  name: needed(body.name),
  regionNames: optionalText(body.extra),
  regionCount: optionalNumber(body.regionCount),
  customerCount: optionalNumber(body.customerCount),
});

const driverFacts = (body: Body) => ({
  categoryName: optionalText(body.categoryName),
  remark: optionalText(body.remark),
});

/** The last delivery of a vehicle or a route says who drives it. */
const lastTask = (company: Company, name: 'vehicleId' | 'routeId', id: number) =>
  deliveryTasksOf(company).findLast((task) => task[name] === id);
const driverName = (company: Company, driverId?: number) =>
  fleetOf(company).drivers.find(({ id }) => id === driverId)?.name;

const vehicleRecord = (company: Company, vehicle: Vehicle) => ({
  ...vehicle,
  driverName: driverName(company, lastTask(company, 'vehicleId', vehicle.id)?.driverId),
});

const routeRecord = (company: Company, route: DeliveryRoute) => {
  const last = lastTask(company, 'routeId', route.id);
  return {
    ...route,
    defaultDriverName: driverName(company, last?.driverId),
    plateNo: fleetOf(company).vehicles.find(({ id }) => id === last?.vehicleId)?.plateNo,
  };
};

type Row = Driver | Vehicle | DeliveryRoute;

const list = <Kind extends Row>(
  path: `/${string}`,
  rowsOf: (company: Company) => Kind[],
  texts: (row: Kind) => (Text | undefined)[],
  record: (company: Company, row: Kind) => object = (_, row) => row,
) =>
  get(path, 'erp:delivery-resource:view', ({ query, company }) => {
    const filters = { status: equal((row: Kind) => row.status), keyword: contains(texts) };
    return mapPage(pageOf(rowsOf(company), query, filters), (row) => record(company, row));
  });

const change = <Kind extends Row>(
  path: `/${string}`,
  rowsOf: (company: Company) => Kind[],
  factsOf: (body: Body) => Partial<Kind>,
) =>
  put(`${path}/:id`, 'erp:delivery-resource:update', ({ params, company, body }) => {
    const row = rowWith(rowsOf(company), params.id);
    Object.assign(row, factsOf(body));
  });

const create = <Kind extends Row>(
  path: `/${string}`,
  rowsOf: (company: Company) => Kind[],
  factsOf: (body: Body) => Omit<Kind, 'id'>,
) =>
  post(path, 'erp:delivery-resource:create', ({ company, body }) => {
    const rows = rowsOf(company);
    const row = { ...factsOf(body), id: nextId(rows) } as Kind;
    rows.unshift(row);
    return { id: row.id };
  });

const drivers = (company: Company) => fleetOf(company).drivers;
const vehicles = (company: Company) => fleetOf(company).vehicles;
const roads = (company: Company) => fleetOf(company).routes;

export const routes = [
  list(
    '/warehouse/delivery/drivers',
    drivers,
    ({ name, account, phone }) => [name, account, phone],
    (_, driver) => ({ ...driver, roleName: roles.driver.name }),
  ),
  list('/warehouse/delivery/vehicles', vehicles, (row) => [row.plateNo, row.vehicleType], vehicleRecord),
  list('/warehouse/delivery/routes', roads, ({ code, name, regionNames }) => [code, name, regionNames], routeRecord),
  change('/warehouse/delivery/drivers', drivers, driverFacts),
  change('/warehouse/delivery/vehicles', vehicles, vehicleFacts),
  change('/warehouse/delivery/routes', roads, routeFacts),
  create('/warehouse/delivery/vehicles', vehicles, vehicleFacts),
  create('/warehouse/delivery/routes', roads, routeFacts),
];
