import { XMLParser } from 'fast-xml-parser';
import type { VardoPass } from './routes/rewards';

const parser = new XMLParser({ parseTagValue: false });

/** The subscriber in the partner's answer; false unless the answer is a success with a whole, unmasked number. */
export function vardoPass(xml: string): VardoPass | false {
  const { result, userData } = parser.parse(xml).AuthResult ?? {};
  const { subNo: sub_no, subType: sub_type, sac } = userData || {};
  return result === 'success' && /^.{9}[^*]$/.test(sub_no) && { sub_no, sub_type, sac };
}
