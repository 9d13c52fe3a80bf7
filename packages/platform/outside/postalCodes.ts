import type { Call } from '../http/call.ts';
import { applyIntercept } from '../http/intercepts.ts';

const places: Record<string, object> = {
  '1500041': { address1: '東京都', address2: '渋谷区', address3: '神南' },
  // The code of a whole city, for places that have none of their own.
  '1500000': { address1: '東京都', address2: '渋谷区' },
  '5300001': { address1: '大阪府', address2: '大阪市北区', address3: '梅田' },
};

/** Looks up "/postal-codes/api/search?zipcode=1500041". */
export async function postalCodeService(call: Call) {
  if (!(await applyIntercept(call, 'postalCode'))) return;
  const code = call.url.searchParams.get('zipcode') ?? '';
  if (!/^\d{7}$/.test(code))
    return call.sendJson({ status: 400, message: 'パラメータ「郵便番号」の桁数が不正です。', results: null });
  const place = places[code];
  call.sendJson({ status: 200, message: null, results: place ? [{ zipcode: code, ...place }] : null });
}
