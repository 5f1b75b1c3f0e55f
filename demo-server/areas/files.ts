import { fileWith, imageTypes, storeFile } from '../files';
import { get, post } from '../router';

export const routes = [
  get('/files/:key', 'anybody', ({ params }) => {
    const file = fileWith(params.key);
    return new Response(file, { headers: { 'content-type': file.type } });
  }),
  post('/business-upload/common-image', 'staff', ({ body }) => storeFile(body.file, imageTypes, 10)),
];
