/*
 * Runs the red packets of the day for one player: it moves the simulated lords on, announces
 * starts and ends in the chat, and answers views and grabs. Nearly all paths go through pass,
 * which brings the packets up to the present time before anything is read from them. A view also
 * starts a repeating update that lasts while an open packet still has shares.
 */
import { ChatMsgType } from '@/core/enum/ChatEnum';
import { ACTIVITY_TYPE, type REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { withCommas } from '@/engine/withCommas';
import { Protocol } from '@/network/protocol/Protocol';
import { rowsOf } from '../../tables';
import { festival } from '../activity/festivals';
import { tellAll } from '../chat/chatLines';
import type { Sayings } from '../chat/chatTexts';
import { later, pause, speakAs } from '../chat/chatVoices';
import { draw } from '../dice';
import { now } from '../time';
import type { RedPacket } from './RedPacket';
import { packetsOf } from './redPackets';

const { CHAT_ALL, CHAT_SYSTEM } = ChatMsgType;
/** Seconds between two updates of a watched packet. */
const UPDATE_INTERVAL = 2;

const wares = rowsOf<{ name: string }>('Types', 'Cost.0.Type');
const nameOf = (kind: Kind) => wares[kind]?.name ?? '';

/** Comments on the largest share, which {foe} has got. */
const ENVY: Sayings = [
  ['{foe}请喝酒！今晚不醉不归！&27', '俺手都抢肿了，就这么点？&15'],
  ['{foe}兄今日鸿运当头，可喜可贺。', '得之我幸，不得我命。&24'],
  ['{foe}不过运气好罢了。&12', '这点小钱，赏给下人便是。'],
  ['恭喜{foe}，沾沾喜气！&10', '哎呀，又慢了一步……&25'],
];

/** Red packets for all players, every three hours. */
export default festival(ACTIVITY_TYPE.HONGBAO, '红包雨', (player, service) => {
  const { claim, on, send, gain, lords, today } = service;

  const packets = () => packetsOf(today(), lords());

  const announce = (text: string) => tellAll({ channel: CHAT_SYSTEM, text }, service);
  const tellThrown = ({ thrower, contents: { kind, total, shares } }: RedPacket) =>
    announce(
      `<font color='#20EF4C'>${thrower.name}</font>撒下<font color='#ffb04a'>${withCommas(total)}${nameOf(kind)}</font>红包，共${shares}份，手快有，手慢无！`,
    );
  // Call this for an emptied packet only: finding the largest share fails when nobody has taken
  // one.
  const tellLuckiest = ({ luckiest: [lucky, value], contents, thrower }: RedPacket) => {
    announce(
      `${thrower.name}的红包已被抢光，<font color='#20EF4C'>${lucky.name}</font>手气最佳，独得<font color='#ffb04a'>${withCommas(value)}${nameOf(contents.kind)}</font>！`,
    );
    // The winner is left out, so that nobody envies himself.
    const [speaker] = draw(
      lords().filter((lord) => lord !== lucky),
      1,
    );
    const text = speakAs(speaker, ENVY, { foe: lucky });
    later(pause(), () => tellAll({ channel: CHAT_ALL, speaker, text }, service));
  };

  /** Simulates the present packet, and sends what has changed. */
  const pass = () => {
    // Fractions of a second are kept, because the lords' times of taking have them too.
    for (const packet of packets()) packet.pass(Date.now() / 1000);
    // Packets whose time is over are not announced any more, even if nobody was told of them.
    for (const packet of packets().filter((one) => one.isOpen(now()))) {
      const { told } = packet;
      if (!told.thrown) tellThrown(packet);
      if (packet.isEmpty && !told.emptied) tellLuckiest(packet);
      // These marks stay on the packet, so later calls don't repeat the lines.
      told.thrown = true;
      told.emptied = packet.isEmpty;
    }
  };
  const tell = () => {
    pass();
    // The index is the position among all packets of the day, also when packets without a share
    // are skipped; grab requests use the same one.
    const rewards = packets().flatMap(({ grabs, contents }, index) => {
      const value = grabs.get(player);
      return value === undefined ? [] : [{ index, costType: contents.kind, value }];
    });
    send(Protocol.S_2_C_RED_PACKETS_REWARD_INFO, { rewards });
    send(Protocol.S_2_C_RED_PACKETS_INFO, {
      packets: packets().map(({ grabs }) => ({ num: grabs.size })),
    });
  };

  /** Whether the player looks at an open packet. */
  let isWatching = false;
  const watch = () => {
    isWatching = today() > 0 && packets().some((one) => one.isOpen(now()) && !one.isEmpty);
    if (!isWatching) return;
    // Each update plans the next, and the chain ends when watch finds no open packet with shares
    // left.
    later(UPDATE_INTERVAL, () => {
      tell();
      watch();
    });
  };

  on(Protocol.C_2_S_KEEP_ALIVE, () => {
    if (today() > 0) pass();
  });
  claim(Protocol.C_2_S_RED_PACKETS_INFO, () => {
    tell();
    // Without this check, each further view would start another chain of updates beside the
    // running one.
    if (!isWatching) watch();
  });
  claim(Protocol.C_2_S_RED_PACKETS_GRAB, ({ index }) => {
    // Lords whose time has come take their shares before the player does.
    pass();
    const packet = packets()[index];
    // This must be read before grab, which enters the player.
    const isNew = packet && !packet.grabs.has(player);
    const value = packet?.isOpen(now()) ? packet.grab(player) : undefined;
    if (value === undefined) {
      tell();
      return;
    }
    const costType = packet.contents.kind;
    // A repeated grab returns the old share, so it is shown again but paid only once.
    if (isNew) gain({ costType, value });
    send(Protocol.S_2_C_RED_PACKETS_GRAB, { index, costType, value });
    tell();
  });

  return {
    offer: () =>
      Object.fromEntries(
        packets().map(({ startTime, contents: { kind, total, shares } }) => [
          startTime,
          [kind, total, shares],
        ]),
      ),
  };
});
