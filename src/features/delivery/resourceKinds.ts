import { warehouseApi } from '@/frame/api/warehouse/calls';
import type { DeliveryResourceKind, DeliveryResourceRecord } from '@/frame/api/warehouse/deliveryResources';
import { firstPresent } from '@/frame/firstPresent';
import { display, formatDateTime, quantity } from '@/frame/values';
import type { Translate } from '@/i18n/i18n';
import type { MessageKey } from '@/i18n/messages';
import type { Fact } from '@/ui/FactsCard';

type Facts = (record: DeliveryResourceRecord, t: Translate) => Fact[];

type ResourceKind = {
  /** The figures in a list, with smaller facts below them. */
  figures?: Facts;
  cardFacts: Facts;
  /** The facts on the record's own page. */
  facts: Facts;
  title: Record<'detail' | 'edit', MessageKey> & { create?: MessageKey };
  /** The fields of the form besides a remark; a driver has only a category. */
  fields?: {
    code: MessageKey;
    name: MessageKey;
    regions?: MessageKey;
    numbers: [NumberFieldRow, NumberFieldRow];
  };
  create?: (body: object) => Promise<unknown>;
  update: (id: number, body: object) => Promise<unknown>;
};

export type NumberField = 'capacity' | 'volume' | 'regionCount' | 'customerCount';
export type NumberFieldRow = { name: NumberField; label: MessageKey; whole?: boolean };

/** What the app tells of drivers, vehicles and routes, and what can be changed of them. */
export const resourceKinds: Record<DeliveryResourceKind, ResourceKind> = {
  driver: {
    cardFacts: (driver, t) => [
      [t('details.deliveryResource.field.account'), display(driver.account)],
      [t('details.deliveryResource.field.phone'), display(driver.phone)],
      [t('operations.warehouse.field.category'), display(driver.categoryName)],
      ['', display(firstPresent(driver, 'roleName', 'identityName'))],
    ],
    facts: (driver, t) => [
      [t('details.deliveryResource.field.account'), display(driver.account)],
      [t('details.deliveryResource.field.phone'), display(driver.phone)],
      [t('details.deliveryResource.field.driverCategory'), display(driver.categoryName)],
    ],
    title: {
      detail: 'details.deliveryResource.title.driverDetail',
      edit: 'details.deliveryResource.title.editDriverCategory',
    },
    update: warehouseApi.updateDeliveryDriver,
  },
  vehicle: {
    figures: (vehicle, t) => [
      [t('details.deliveryResource.field.capacity'), `${quantity(vehicle.capacity)}t`],
      [t('details.deliveryResource.field.volume'), `${quantity(vehicle.volume)}m³`],
    ],
    cardFacts: (vehicle, t) => [
      [t('operations.warehouse.field.driver'), display(vehicle.driverName)],
      ['', formatDateTime(firstPresent(vehicle, 'updatedAt', 'createdAt'))],
    ],
    facts: (vehicle, t) => [
      [t('details.deliveryResource.field.capacity'), display(vehicle.capacity)],
      [t('details.deliveryResource.field.volume'), display(vehicle.volume)],
    ],
    title: {
      detail: 'details.deliveryResource.title.vehicleDetail',
      edit: 'details.deliveryResource.title.editVehicle',
      create: 'details.deliveryResource.title.newVehicle',
    },
    fields: {
      code: 'details.deliveryResource.field.plateNo',
      name: 'details.deliveryResource.field.vehicleType',
      numbers: [
        { name: 'capacity', label: 'details.deliveryResource.field.capacityTon' },
        { name: 'volume', label: 'details.deliveryResource.field.volumeCbm' },
      ],
    },
    create: warehouseApi.createDeliveryVehicle,
    update: warehouseApi.updateDeliveryVehicle,
  },
  route: {
    figures: (route, t) => [
      [t('details.deliveryResource.field.regionCount'), quantity(route.regionCount)],
      [t('details.deliveryResource.field.customerCount'), quantity(route.customerCount)],
    ],
    cardFacts: (route, t) => [
      [t('operations.warehouse.field.defaultDriver'), display(route.defaultDriverName)],
      [t('operations.warehouse.field.vehicle'), display(route.plateNo)],
      [t('operations.warehouse.field.regions'), display(route.regionNames)],
    ],
    facts: (route, t) => [
      [t('details.deliveryResource.field.regions'), display(firstPresent(route, 'regionNames', 'extra'))],
      [t('details.deliveryResource.field.regionCount'), display(route.regionCount)],
      [t('details.deliveryResource.field.customerCount'), display(route.customerCount)],
    ],
    title: {
      detail: 'details.deliveryResource.title.routeDetail',
      edit: 'details.deliveryResource.title.editRoute',
      create: 'details.deliveryResource.title.newRoute',
    },
    fields: {
      code: 'details.deliveryResource.field.routeCode',
      name: 'details.deliveryResource.field.routeName',
      regions: 'details.deliveryResource.field.regions',
      numbers: [
        { name: 'regionCount', label: 'details.deliveryResource.field.regionCount', whole: true },
        { name: 'customerCount', label: 'details.deliveryResource.field.customerCount', whole: true },
      ],
    },
    create: warehouseApi.createDeliveryRoute,
    update: warehouseApi.updateDeliveryRoute,
  },
};
