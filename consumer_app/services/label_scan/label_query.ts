import { md5, sha1 } from '@noble/hashes/legacy.js';
import { bytesToHex } from '@noble/hashes/utils.js';
import { formWithFile } from '../uploads/form_with_file';
import { signatureOf } from '../uploads/signature';

/** The URL and keys of the account at the service that recognises wine labels. */
export interface LabelRecognitionSettings {
  readonly address: string;
  readonly accessKey: string;
  readonly secretKey: string;
}

export const queryPath = '/v1/query';

/**
 * Builds the request that searches a photo for wine labels. Send the body unchanged, since the signature covers its
 * bytes.
 */
export function labelQuery(
  jpeg: Uint8Array,
  { accessKey, secretKey }: LabelRecognitionSettings,
  now = new Date(),
) {
  const { body, contentType } = formWithFile({
    texts: { include_target_data: 'all', max_num_results: '10' },
    field: 'image',
    name: 'image.jpg',
    type: 'image/jpeg',
    bytes: jpeg,
    boundary: '----------ThIs_Is_tHe_bouNdaRY_$',
  });
  const date = now.toUTCString();
  const signedLines = ['POST', bytesToHex(md5(body)), 'multipart/form-data', date, queryPath];
  return {
    headers: {
      Authorization: `VWS ${accessKey}:${signatureOf(signedLines.join('\n'), secretKey, sha1)}`,
      'Content-Type': contentType,
      Date: date,
      Accept: 'application/json',
    },
    body,
  };
}
