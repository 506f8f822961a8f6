import { COUNTRY_TYPE } from '@/core/enum/TypeEnum';
import type { Node } from '@/engine';

const { SHU, WU, WEI } = COUNTRY_TYPE;

/** Of the flags below a node, shows the one that is named by the country, and gives it. */
export function showFlag(owner: Node, countryId: number): Node | null {
  for (const country of [SHU, WU, WEI]) {
    const flag = owner.find(String(country));
    if (flag) flag.active = country === countryId;
  }
  return owner.find(String(countryId));
}
