import { Connection } from '@/network/Connection';
import { Protocol } from '@/network/protocol/Protocol';

/** Milliseconds of each frame that may go into these requests; reading the answers takes longer. */
const BUDGET = 1;
const FRAME = 16;

/** The items whose turn has not come. */
const waiting = new Set<number>();
/** Used part of the budget. */
let spent = 0;
let isPausing = false;

/** Asks for the details of an item. A whole bag is asked for bit by bit, so that no frame has to wait for it. */
export function askForDetails(ep_db_id: number): void {
  if (spent > BUDGET) {
    waiting.add(ep_db_id);
    return;
  }
  const start = performance.now();
  Connection.get().send(Protocol.C_2_S_LOAD_SINGLE_EQUIPMENT_INFO, { ep_db_id });
  spent += performance.now() - start;
  if (spent > 0 && !isPausing) {
    isPausing = true;
    setTimeout(goOn, FRAME);
  }
}

function goOn(): void {
  isPausing = false;
  spent = 0;
  const next = [...waiting];
  waiting.clear();
  for (const id of next) {
    askForDetails(id);
  }
}
