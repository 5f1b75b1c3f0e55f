import { contains, equal, mapPage, pageOf, rowWith } from '../../collection';
import type { Company } from '../../company';
import { applicationsOf, customersOf } from '../../data/customers';
import { customerTexts } from '../../data/customerTexts';
import { applicationRecord, searchedTexts } from '../../records/customers';
import { get, post, refuse } from '../../router';
import { textOf } from '../../values';
import { withValues } from '../../words';

const applicationWith = (company: Company, id: string) => rowWith(applicationsOf(company), id);

function openApplicationWith(company: Company, id: string) {
  const application = applicationWith(company, id);
  return application.auditStatus === 'pending' ? application : refuse(customerTexts.decided);
}

export const routes = [
  get('/customer/pending', 'erp:customer-pending:view', ({ query, company }) =>
    mapPage(
      pageOf(applicationsOf(company), query, {
        auditStatus: equal(({ auditStatus }) => auditStatus),
        keyword: contains(searchedTexts),
      }),
      (application) => applicationRecord(company, application),
    ),
  ),
  get('/customer/pending/detail/:id', 'erp:customer-pending:view', ({ params, company }) =>
    applicationRecord(company, applicationWith(company, params.id)),
  ),
  post('/customer/:id/approve', 'erp:customer-pending:audit', ({ params, company }) => {
    const application = openApplicationWith(company, params.id);
    const { auditStatus, rejectReason, ...customer } = application;
    const known = customersOf(company).find(({ creditCode }) => creditCode === customer.creditCode);
    if (known) refuse(withValues(customerTexts.knownCreditCode, { code: known.creditCode, name: known.name }));
    application.auditStatus = 'approved';
    customersOf(company).push(customer);
  }),
  post('/customer/:id/reject', 'erp:customer-pending:audit', ({ params, body, company }) => {
    const application = openApplicationWith(company, params.id);
    application.rejectReason = textOf(body.rejectReason) || refuse('An application is rejected with a reason.');
    application.auditStatus = 'rejected';
  }),
];
