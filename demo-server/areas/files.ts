import { randomUUID } from 'node:crypto';

import { get, post, refuse, type Route } from '../router';
import { logo } from './signIn';

const megabyte = 1024 * 1024;
const imageTypes = ['image/jpeg', 'image/png', 'image/webp', 'image/gif'];

export function fileRoutes(): Route[] {
  const files = new Map<string, File>([['logo.svg', new File([logo], 'logo.svg', { type: 'image/svg+xml' })]]);

  const store = (file: unknown, types: string[], limit: number) => {
    if (!(file instanceof File)) return refuse('The form has no file.');
    if (!types.includes(file.type)) return refuse(`Files of the type ${file.type || '"unknown"'} are not accepted.`);
    if (file.size > limit * megabyte) return refuse(`The file is larger than ${limit} MB.`);
    const key = `${randomUUID()}.${file.type.split('/')[1]}`;
    files.set(key, file);
    // The app takes https addresses only. Nothing answers here: a browser test routes them to /api/files/.
    return { url: `https://files.demo.invalid/${key}`, key, name: file.name, mimeType: file.type, size: file.size };
  };

  return [
    get('/files/:key', 'anybody', ({ params }) => {
      const file = files.get(params.key);
      return file ? new Response(file, { headers: { 'content-type': file.type } }) : refuse('No such file.', 404);
    }),
    post('/business-upload/common-image', 'staff', ({ body }) => store(body.file, imageTypes, 10)),
  ];
}
