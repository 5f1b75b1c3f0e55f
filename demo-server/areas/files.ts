import { fileWith, storeFile } from '../files';
import { get, post } from '../router';

const images = ['image/jpeg', 'image/png', 'image/webp', 'image/gif'];
const documents = [...images, 'application/pdf'];

export const routes = [
  get('/files/:key', 'anybody', ({ params }) => {
    const file = fileWith(params.key);
    return new Response(file, { headers: { 'content-type': file.type } });
  }),
  ...['common-image', 'product-image'].map((name) =>
    post(`/business-upload/${name}`, 'staff', ({ body }) => storeFile(body.file, images, 10)),
  ),
  ...['finance-receipt-attachment', 'finance-payment-attachment', 'supplier-qualification'].map((name) =>
    post(`/business-upload/${name}`, 'staff', ({ body }) => storeFile(body.file, documents, 20)),
  ),
];
