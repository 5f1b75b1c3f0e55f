import { applicationsOf } from '../data/customers';
import { deliveryTasksOf } from '../data/deliveryTasks';
import { feedbackOf } from '../data/feedback';
import { totalAmount } from '../data/orders';
import { ordersOf, returnsOf } from '../data/sales';
import { statusOf } from '../records/deliveries';
import { get, type Access } from '../router';
import { uncollectedOrders } from '../rules/money';
import { unpaidAmount } from '../rules/sales';
import { mayCall } from '../staff';
import { day, round, sum } from '../values';

export const routes = [
  get('/dashboard/workspace', 'erp:dashboard:view', ({ company, account }) => {
    const orders = ordersOf(company).filter(({ status }) => status !== 'cancelled');
    const today = orders.filter(({ createdAt }) => createdAt.startsWith(day(0)));
    const uncollected = uncollectedOrders(company);
    const onAccount = orders.filter((order) => order.status === 'completed' && unpaidAmount(company, order) > 0);
    const returns = returnsOf(company).filter(({ status }) => status === 'pending');
    const applications = applicationsOf(company).filter(({ auditStatus }) => auditStatus === 'pending');
    const feedback = feedbackOf(company).filter(({ status }) => status === 'pending');
    const deliveries = deliveryTasksOf(company).map((task) => statusOf(company, task));
    const differences = orders.filter(({ receiveConfirmStatus }) => receiveConfirmStatus === 'pending');
    // People see the tasks that they have the right to do.
    const customerTodos: { right: Access; name: string; count: number }[] = [
      { right: 'erp:customer-pending:view', name: 'Applications to review', count: applications.length },
      { right: 'erp:customer-feedback:view', name: 'Feedback to answer', count: feedback.length },
      { right: 'erp:finance-cod:view', name: 'Cash to collect', count: uncollected.length },
      { right: 'erp:finance-account-period:view', name: 'Delivered and unpaid', count: onAccount.length },
    ];
    return {
      realtime: {
        salesAmount: round(sum(today, totalAmount)),
        orderCount: today.length,
        activeCustomerCount: new Set(today.map(({ customerId }) => customerId)).size,
      },
      delivery: {
        todayTaskCount: deliveries.filter((status) => status !== 'completed' && status !== 'cancelled').length,
        abnormalTaskCount: deliveries.filter((status) => status === 'abnormal').length,
        pendingCodAmount: round(sum(uncollected, (order) => unpaidAmount(company, order))),
      },
      todos: {
        customerFinance: customerTodos.filter(({ right }) => mayCall(account, right)),
        orders: [
          { name: 'Returns to review', count: returns.length },
          { name: 'Receipt differences', count: differences.length },
        ],
      },
    };
  }),
];
