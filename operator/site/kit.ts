import { z } from 'zod';
import { fileAddress, keepFile, pictureOrPdf } from '../shared/files';
import type { Operator } from '../shared/http';

/** Takes what the kit's page of uploads sends, and tells where it can be seen. */
export function kitUploads({ state, service }: Operator) {
  service('service').key('/kit/files', z.object({ file: pictureOrPdf }), ({ body, context }) => {
    const file = keepFile(state, body.file);
    return { data: { name: file.name, size: file.size, url: fileAddress(context, file) } };
  });
}
