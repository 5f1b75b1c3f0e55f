import { part, type Company } from '../company';
import { customerOf, orderNoOf, skuOf } from '../rules/sales';
import { day } from '../values';
import { inLanguage, withValues, type Text } from '../words';
import type { Customer } from './customers';
import { feedbackTexts } from './customerTexts';
import type { Order } from './orders';
import { ordersOf } from './sales';

export type Feedback = {
  id: number;
  customer: Customer;
  feedbackType: (typeof feedbackTexts)[number]['type'];
  status: 'pending' | 'processed';
  content: string;
  handlerRemark?: Text;
  createdAt: string;
  processedAt?: string;
};

/** Customers write in the language of their address, which has one of these words. */
const languages: [place: string, locale: string][] = [
  ['示例', 'zh-CN'],
  ['見本', 'ja-JP'],
  ['Muster', 'de-DE'],
  ['Contoh', 'id-ID'],
];
const languageOf = ({ address }: Customer) => languages.find(([place]) => address.includes(place))?.[1] ?? 'en-US';

/** Every other delivery makes its customer write. The newest feedback waits for an answer. */
export const feedbackOf = part<Feedback[]>({
  empty: () => [],
  filled: (company) =>
    ordersOf(company)
      .filter(({ status, deliveryDate }) => status === 'completed' && deliveryDate < day(0))
      .filter((_, index) => index % 2)
      .sort((a, b) => b.deliveryDate.localeCompare(a.deliveryDate))
      .map((order, index) => createFeedback(company, order, index)),
});

function createFeedback(company: Company, order: Order, index: number): Feedback {
  const customer = customerOf(company, order);
  const { type, content, answer } = feedbackTexts[index % feedbackTexts.length]!;
  const words = withValues(content, {
    order: orderNoOf(order),
    product: skuOf(company, order.items[0]!).product.name,
  });
  const feedback: Feedback = {
    id: 601 + index,
    customer,
    feedbackType: type,
    status: 'pending',
    content: inLanguage(words, languageOf(customer)),
    createdAt: `${order.deliveryDate} 09:${10 + (index % 50)}:00`,
  };
  if (index < 23) return feedback;
  return { ...feedback, status: 'processed', handlerRemark: answer, processedAt: `${order.deliveryDate} 15:40:00` };
}
