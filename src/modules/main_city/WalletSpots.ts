/*
 * Puts red envelopes on the city map once the player has been online long enough, and plays their
 * opening when the reward comes. An envelope's show_time is its due time, the name of its node and
 * the index sent to the server, and open uses it to find node and wallet again. A new list passes
 * through load, which clears the old nodes and calls showDue; that method can be called
 * repeatedly, as it adds just what is due and not yet there.
 */
import { Account } from '@/cache/account/Account';
import { VexaPath } from '@/config/VexaPath';
import { ask } from '@/core/common/ask';
import { SingleEffectNode } from '@/core/common/SingleEffectNode';
import { WALLET_STATUS } from '@/core/enum/BuildEnum';
import { Node, type Point, WrapMode } from '@/engine';
import { type Answers, Protocol } from '@/network/protocol/Protocol';
import type { WalletInfo } from '@/network/protocol/ProtocolMainCity';
import { getRewardIconPathAndNameAndCount } from '@/static_data/costInfo';
import { inform } from '@/utils/inform';
import { warn } from '@/utils/warn';

/** Places of the envelopes, clear of the buildings' names. */
const PLACES: readonly (readonly [x: number, y: number])[] = [
  [-585, 15],
  [-395, -295],
  [-207, -120],
  [-133, -324],
  [-105, 310],
  [285, 88],
  [-351, 265],
  [-357, 52],
];
const SIZE = 70;
const SAMPLE = 12;

/**
 * A status without an entry here has no look, and its envelope is not shown.
 */
const LOOKS: Partial<Record<number, string>> = {
  [WALLET_STATUS.WALLET_ONE]: 'hb1',
  [WALLET_STATUS.WALLET_TOW]: 'hb2',
};

/** Opened envelopes, remembered when the city is opened again. */
const opened = new WeakSet<WalletInfo>();

/** Red envelopes that turn up on the map the longer the player is online. */
export class WalletSpots {
  private _info: Answers['S_2_C_LOAD_WALLET_INFO'] | null = null;

  constructor(
    private readonly _map: Node,
    private readonly _zIndex: number,
  ) {}

  load(info: Answers['S_2_C_LOAD_WALLET_INFO']): void {
    for (const { show_time } of this._info?.wallet ?? []) {
      this._map.find(String(show_time))?.destroy();
    }
    this._info = info;
    this.showDue();
  }

  /** Shows the envelopes whose time has come. */
  showDue(): void {
    if (!this._info) {
      return;
    }
    // Counted in seconds, like show_time: an envelope with 300 is due once 300 seconds have passed
    // since onlineSince.
    const online = Math.floor(Date.now() / 1000) - Account.get().role.onlineSince;
    // The position in the list picks the place, so envelopes beyond the last place are left out;
    // placeOf would find nothing for them.
    this._info.wallet.slice(0, PLACES.length).forEach((wallet, index) => {
      const look = LOOKS[wallet.reward_status];
      const isNew = !opened.has(wallet) && !this._map.find(String(wallet.show_time));
      if (look && isNew && online >= wallet.show_time) {
        this._show(wallet, index, look);
      }
    });
  }

  /** Opens what the player has been given, each envelope with its reward in a toast. */
  open({ WalletReward: rewards }: Answers['S_2_C_GET_WALLET_REWARD']): void {
    if (rewards.length === 0) {
      warn('maincity.wallet.refused');
    }
    for (const { index, cost_type, value } of rewards) {
      const spot = this._map.find(String(index));
      const wallet = this._info?.wallet.find(({ show_time }) => show_time === index);
      // A newer list may have removed the node or the wallet since the touch, and a repeated
      // answer must not open an envelope twice.
      if (!spot || !wallet || opened.has(wallet)) {
        continue;
      }
      // Has to be noted before the node is renamed: showDue no longer finds it by its name and
      // would otherwise put up a new envelope during the animation.
      opened.add(wallet);
      // The next list may follow at once, and would take the envelope away.
      spot.name = 'opened';
      // Removes the looping picture, so that only the opening is seen.
      spot.destroyChildren();
      spot.off('touch-start');
      play(spot, `${LOOKS[wallet.reward_status]}out`, WrapMode.Normal, () => spot.destroy());
      const [, name, count] = getRewardIconPathAndNameAndCount(cost_type, value);
      inform('maincity.wallet.tip', name, count);
    }
  }

  private _show({ show_time }: WalletInfo, index: number, look: string): void {
    const spot = new Node(String(show_time));
    spot.setSize(SIZE, SIZE);
    spot.position = placeOf(index);
    play(spot, look, WrapMode.Loop);
    spot.on('touch-start', () => {
      ask(Protocol.C_2_S_GET_WALLET_REWARD, { index: show_time }, Protocol.S_2_C_GET_WALLET_REWARD);
    });
    this._map.addChild(spot, this._zIndex);
  }
}

function placeOf(index: number): Point {
  const [x, y] = PLACES[index];
  return { x, y };
}

function play(spot: Node, name: string, wrapMode: WrapMode, onEnd: (() => void) | null = null) {
  const effect = new SingleEffectNode();
  effect.sample = SAMPLE;
  effect.finishCallBack = onEnd;
  spot.addChild(effect);
  effect.load(`${VexaPath.EFFECT_UI}${name}`, true, wrapMode, true, null, onEnd);
}
