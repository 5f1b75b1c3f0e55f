import { part, type Company } from '../company';
import { pictureOf } from '../pictures';
import { ago } from '../values';
import { regularsOf } from './customers';
import { productsOf, type Product } from './products';

export type ProductComment = {
  id: number;
  product: Product;
  /** Empty where the customer didn't want to be named. */
  customerName: string;
  rating: number;
  content: string;
  images: { imageUrl: string }[];
  source: 'customer' | 'virtual';
  status: 'pending' | 'approved' | 'hidden' | 'rejected';
  rejectReason?: string;
  commentedAt: string;
};

const texts: [rating: number, content: string][] = [
  [5, '很新鲜，客人都说好，明天继续订。'],
  [4, 'Arrived cold and crisp. Two crates were labelled wrong, but the driver sorted it out at the door.'],
  [2, 'Leider war ein Drittel der Ware weich. Für die Küche nicht zu gebrauchen, wir mussten nachkaufen.'],
  [5, 'いつも通り、鮮度がよくて助かっています。'],
  [3, 'Rasanya enak, tetapi ukurannya tidak seragam.'],
  [1, 'Mouldy on arrival, and nobody picked up the phone before noon.'],
  [4, '分量足，包装可以再结实一点。'],
  [5, 'Beste Qualität seit Wochen. Bitte genau so weiter!'],
  [3, '量は十分ですが、箱がつぶれていました。'],
  [4.5, 'Good price for the season.'],
  [2, 'Pengiriman terlambat dua jam, dapur sudah mulai memasak.'],
];

/** The newest wait for somebody to read them. */
function createComments(company: Company): ProductComment[] {
  const products = productsOf(company).filter(({ auditStatus }) => auditStatus === 'approved');
  const customers = regularsOf(company);
  return Array.from({ length: 132 }, (_, index) => {
    const [rating, content] = texts[index % texts.length]!;
    const product = products[(index * 7) % products.length]!;
    const status = index < 43 ? 'pending' : (['approved', 'approved', 'hidden', 'rejected'] as const)[index % 4]!;
    return {
      id: 1132 - index,
      product,
      customerName: index % 9 === 4 ? '' : customers[(index * 5) % customers.length]!.name,
      rating,
      content,
      images: Array.from({ length: index % 6 === 1 ? 6 : index % 3 }, (__, imageIndex) => ({
        imageUrl: pictureOf(product.good!, imageIndex + 1),
      })),
      source: index % 13 === 6 ? 'virtual' : 'customer',
      status,
      rejectReason: status === 'rejected' ? 'The comment names a colleague.' : undefined,
      commentedAt: ago(15 + index * 97),
    };
  });
}

export const commentsOf = part<ProductComment[]>({ empty: () => [], filled: createComments });
