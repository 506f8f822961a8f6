import { ask } from '@/core/common/ask';
import { Protocol } from '@/network/protocol/Protocol';

/** Saves the conditions for automatic admission to the corps. A number below 0 is no condition. */
export function saveAutoJoin(level: number, contribution: number): void {
  const setting_str = `${level},${contribution}`;
  const answer = Protocol.S_2_C_CROPS_AUTO_JION_SETTING;
  ask(Protocol.C_2_S_CROPS_AUTO_JION_SETTING, { setting_str }, answer);
}
