import { Protocol } from '@/network/protocol/Protocol';
import { rowsOf } from '../../tables';
import { feature } from '../feature';

/** Prefix of optional guides, which can be finished in any order. */
const WEAK = 'w-';

const steps = Object.keys(rowsOf('NewGuide', 'NewGuide'));

/** Progress of the tutorial, which a veteran account has finished. */
export default feature((player, { on, send }) => {
  let progress = player.isVeteran ? finished() : '';

  on(Protocol.C_2_S_H5_TUTOR_INFO, ({ key }) => {
    if (key) progress = key;
    else send(Protocol.S_2_C_H5_TUTOR_INFO, { key: progress });
  });
});

function finished(): string {
  const weak = steps.filter((step) => step.startsWith(WEAK));
  const last = steps.findLast((step) => !step.startsWith(WEAK));
  return `${last}:${weak.join(';')}`;
}
