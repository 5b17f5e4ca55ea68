import { labelQuery } from './label_query';

const account = {
  address: 'https://label-recognition.example',
  accessKey: '0123456789abcdef0123456789abcdef01234567',
  secretKey: '89abcdef0123456789abcdef0123456789abcdef',
};

test('builds a signed request that contains the unchanged bytes of the photo', () => {
  // This photo contains a line break and "--", as do the separators between the fields of the request.
  const jpeg = Buffer.from([0xff, 0xd8, 0xff, 13, 10, 45, 45, 200]);
  const delimiter = '------------ThIs_Is_tHe_bouNdaRY_$';
  const head = [
    delimiter,
    'Content-Disposition: form-data; name="include_target_data"',
    '',
    'all',
    delimiter,
    'Content-Disposition: form-data; name="max_num_results"',
    '',
    '10',
    delimiter,
    'Content-Disposition: form-data; name="image"; filename="image.jpg"',
    'Content-Type: image/jpeg',
    '',
    '',
  ].join('\r\n');

  const { body, headers } = labelQuery(jpeg, account, new Date(Date.UTC(2026, 11, 5, 9, 4, 5)));
  const expected = Buffer.concat([Buffer.from(head), jpeg, Buffer.from(`\r\n${delimiter}--`)]);
  expect(Buffer.from(body)).toEqual(expected);
  expect(body).toHaveLength(jpeg.length + 371);
  expect(headers).toEqual({
    Authorization: 'VWS 0123456789abcdef0123456789abcdef01234567:UJ+w7Yfs630P4xXM1CK1g6e7RH4=',
    'Content-Type': 'multipart/form-data; boundary=----------ThIs_Is_tHe_bouNdaRY_$',
    Date: 'Sat, 05 Dec 2026 09:04:05 GMT',
    Accept: 'application/json',
  });
});
