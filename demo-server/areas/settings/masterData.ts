import { contains, nextId, pageOf } from '../../collection';
import type { Company } from '../../company';
import { customersOf } from '../../data/customers';
import { fleetOf } from '../../data/fleet';
import { masterDataOf, type MasterKind, type MasterRecord } from '../../data/masterData';
import { currentSkusOf, productsOf } from '../../data/products';
import { suppliersOf } from '../../data/suppliers';
import { del, get, post, put, refuse } from '../../router';
import { numberOf, optionalText, textOf } from '../../values';
import { sameText, savedText, withValues } from '../../words';

const refusals = {
  nameless: {
    'zh-CN': '请填写编码和名称。',
    'zh-TW': '請填寫編號與名稱。',
    'en-US': 'A code and a name are needed.',
    'id-ID': 'Kode dan nama wajib diisi.',
    'ja-JP': 'コードと名称を入力してください。',
    'de-DE': 'Code und Name werden gebraucht.',
  },
  taken: {
    'zh-CN': '编码 {code} 已被“{name}”使用。',
    'zh-TW': '編號 {code} 已被「{name}」使用。',
    'en-US': '{name} already has the code {code}.',
    'id-ID': 'Kode {code} sudah dipakai oleh {name}.',
    'ja-JP': 'コード{code}は「{name}」で使用されています。',
    'de-DE': 'Den Code {code} hat schon „{name}“.',
  },
  noParent: {
    'zh-CN': '上级 {id} 不存在，或是其自身的下级。',
    'zh-TW': '上級 {id} 不存在，或是其自身的下級。',
    'en-US': 'There is no parent {id}, or it belongs to this record itself.',
    'id-ID': 'Induk {id} tidak ada, atau termasuk dalam data ini sendiri.',
    'ja-JP': '上位ID {id} は存在しないか、このデータの下位にあります。',
    'de-DE': 'Es gibt keinen übergeordneten Datensatz {id}, oder er liegt selbst unter diesem.',
  },
  inUse: {
    'zh-CN': '“{name}”正在使用中，无法删除。',
    'zh-TW': '「{name}」正在使用中，無法刪除。',
    'en-US': '{name} is in use and can’t be deleted.',
    'id-ID': '{name} sedang dipakai dan tidak dapat dihapus.',
    'ja-JP': '「{name}」は使用中のため削除できません。',
    'de-DE': '„{name}“ wird verwendet und kann nicht gelöscht werden.',
  },
  gone: {
    'zh-CN': '该数据已被删除。',
    'zh-TW': '此資料已被刪除。',
    'en-US': 'This record has been deleted.',
    'id-ID': 'Data ini sudah dihapus.',
    'ja-JP': 'このデータは削除されています。',
    'de-DE': 'Dieser Datensatz wurde gelöscht.',
  },
};

type Uses = (company: Company) => (MasterRecord | undefined)[];

/** Under which path each kind is kept, with which rights, and what uses its records. */
const kinds: Record<MasterKind, { path: `/${string}`; list?: `/${string}`; right: string; uses: Uses }> = {
  productCategories: {
    path: '/business-setting/product-categories',
    right: 'product-category',
    uses: (company) => productsOf(company).map(({ category }) => category),
  },
  productUnits: {
    path: '/business-setting/product-units',
    right: 'product-unit',
    uses: (company) => currentSkusOf(company).map(({ unit }) => unit),
  },
  customerGroups: {
    path: '/business-setting/customer-groups',
    right: 'customer-group',
    uses: (company) => customersOf(company).map(({ group }) => group),
  },
  customerAreas: {
    path: '/business-setting/customer-areas',
    right: 'customer-area',
    uses: (company) => customersOf(company).map(({ area }) => area),
  },
  deliveryAreas: { path: '/business-setting/delivery-areas', right: 'delivery-area', uses: () => [] },
  deliverymanCategories: {
    path: '/business-setting/deliveryman-categories',
    right: 'deliveryman-category',
    uses: (company) =>
      fleetOf(company).drivers.map(({ categoryName }) =>
        masterDataOf(company).deliverymanCategories.find(({ name }) => sameText(name, categoryName)),
      ),
  },
  supplierCategories: {
    path: '/purchase/supplier-categories',
    list: '/purchase/supplier-categories/page',
    right: 'supplier-category',
    uses: (company) => suppliersOf(company).map(({ category }) => category),
  },
};

function routesOf(kind: MasterKind) {
  const { path, list = path, right, uses } = kinds[kind];
  const recordWith = (company: Company, id: unknown) =>
    masterDataOf(company)[kind].find((record) => record.id === numberOf(id));

  /** The record as the form sends it. Whatever the form leaves out is cleared. */
  const recordFrom = (company: Company, body: Record<string, unknown>, id: number): MasterRecord => {
    const [code, name] = [textOf(body.code), textOf(body.name)];
    if (!code || !name) refuse(refusals.nameless);
    const other = masterDataOf(company)[kind].find((record) => record.id !== id && record.code === code);
    if (other) refuse(withValues(refusals.taken, { code, name: other.name }));
    for (let above = numberOf(body.parentId); above; above = recordWith(company, above)?.parentId ?? 0) {
      if (above === id || !recordWith(company, above)) refuse(withValues(refusals.noParent, { id: above }));
    }
    const number = (field: string) => (body[field] === undefined ? undefined : numberOf(body[field]));
    return {
      id,
      code,
      name: savedText(recordWith(company, id)?.name, name),
      sort: numberOf(body.sort),
      status: numberOf(body.status) === 1 ? 1 : 0,
      remark: optionalText(body.remark),
      parentId: number('parentId'),
      decimalPrecision: number('decimalPrecision'),
      allowDecimal: body.allowDecimal === undefined ? undefined : numberOf(body.allowDecimal) === 1 ? 1 : 0,
      discountRate: number('discountRate'),
      deliveryFee: number('deliveryFee'),
    };
  };

  return [
    get(list, `erp:setting-${right}:view`, ({ query, company }) =>
      pageOf(
        [...masterDataOf(company)[kind]].sort((a, b) => a.sort - b.sort || a.id - b.id),
        query,
        { keyword: contains((record) => [record.code, record.name]) },
      ),
    ),
    post(path, `erp:setting-${right}:create`, ({ body, company }) => {
      const records = masterDataOf(company)[kind];
      const record = recordFrom(company, body, nextId(records));
      records.push(record);
      return { id: record.id };
    }),
    // Others hold the record itself, so it is changed in place.
    put(`${path}/:id`, `erp:setting-${right}:update`, ({ params, body, company }) => {
      const record = recordWith(company, params.id) ?? refuse(refusals.gone, 404);
      Object.assign(record, recordFrom(company, body, record.id));
    }),
    del(`${path}/:id`, `erp:setting-${right}:delete`, ({ params, company }) => {
      const records = masterDataOf(company)[kind];
      const record = recordWith(company, params.id) ?? refuse(refusals.gone, 404);
      if (uses(company).includes(record) || records.some(({ parentId }) => parentId === record.id)) {
        refuse(withValues(refusals.inUse, { name: record.name }));
      }
      records.splice(records.indexOf(record), 1);
    }),
  ];
}

export const routes = (Object.keys(kinds) as MasterKind[]).flatMap(routesOf);
