/*
 * Runs the jar game for one player, whose shelves live as long as this feature does, while the
 * counts of free and bought blows are kept by day. A blow or a bomb passes the same steps: find
 * the shelf, check it, take the gold, count the blows, break the jars, then hand out the prizes.
 * Finds go into a list shared with the other lords.
 */
import { DISCOUNT_TYPE, REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { BOMB_VIP, priceOfBlow, priceOfBomb } from '@/rules/jars';
import { HitTankJson } from '@/static_data/HitTankJson';
import { feature } from '../feature';
import { table } from '../table';
import { findsOf } from './finds';
import { Shelf } from './Shelf';

const FREE = 'free jars';
const BOUGHT = 'bought jars';
const FREE_BLOWS = 5;

const { json: tiers } = table(HitTankJson);

/** Jar game: sixteen jars of each level, until the player asks for new ones. */
export default feature((player, { on, send, pay, gain, lords }) => {
  const { today, deeds } = player;
  // Shelves count from 0 but the tiers from 1, hence `level + 1` wherever a tier is looked up.
  const shelves = Object.values(tiers).map(() => new Shelf());

  const blows = () => ({ hitCount: FREE_BLOWS - today.get(FREE), times: today.get(BOUGHT) });
  const discount = () => player.discountOn(DISCOUNT_TYPE.PLAY_JAR);
  const isPaid = (value: number) => value === 0 || pay({ costType: Kind.GOLD, value });
  const tellFinds = () =>
    send(Protocol.S_2_C_PLAY_JAR_RECORD, { playJarRecord: [...findsOf(lords())] });
  const tell = () => {
    const [normal, advanced, best] = shelves;
    send(Protocol.S_2_C_PLAY_JAR_INFO, {
      ...blows(),
      jarInfo: normal.jars,
      rewardInfo: normal.prizes,
      jarInfoAd: advanced.jars,
      rewardInfoAd: advanced.prizes,
      jarInfoSp: best.jars,
      rewardInfoSp: best.prizes,
      rate: 1,
    });
  };

  /** Shelf of a level, if the player has reached it. */
  const shelfOf = (level: number) =>
    player.level >= (tiers[level + 1]?.beginLv ?? Number.POSITIVE_INFINITY)
      ? shelves[level]
      : undefined;

  /** Uses free blows first, then bought ones. */
  const spendBlows = (count: number) => {
    // With all five free blows left, a bomb on 16 jars books 5 as free and 11 as bought.
    const free = Math.min(count, blows().hitCount);
    today.add(FREE, free);
    today.add(BOUGHT, count - free);
    deeds.add('jar', count);
  };
  const win = (level: number, prizes: readonly number[]) => {
    const rewards = prizes.map((prize) => tiers[level + 1].Reward[prize]);
    gain(...rewards);
    const { name } = player;
    // `findsOf` returns the stored list, so this push lasts; `tellFinds` then trims it to the
    // newest ten.
    findsOf(lords()).push(...rewards.map(({ costType, value }) => ({ name, costType, value })));
    tellFinds();
  };

  on(Protocol.C_2_S_PLAY_JAR_INFO, () => {
    tell();
    tellFinds();
  });

  // A refused request is answered with the present state.

  on(Protocol.C_2_S_PLAY_JAR_HIT, ({ pos, jarType }) => {
    const shelf = shelfOf(jarType);
    const { hitCount, times } = blows();
    const price = () => (hitCount > 0 ? 0 : priceOfBlow({ hitCount, times }, discount()));
    // Payment comes last, so a refusal for any other reason costs nothing.
    if (!shelf?.whole.includes(pos) || !isPaid(price())) return tell();
    spendBlows(1);
    const index = shelf.strike(pos);
    send(Protocol.S_2_C_PLAY_JAR_HIT, { index, pos, jarType });
    win(jarType, [index]);
  });

  on(Protocol.C_2_S_PLAY_JAR_BOMB, ({ jarType }) => {
    const shelf = shelfOf(jarType);
    const { length } = shelf?.whole ?? [];
    const isAllowed = length > 0 && player.info.vip_level >= BOMB_VIP;
    // The price must be worked out before `spendBlows`, which changes the counts it depends on.
    if (!shelf || !isAllowed || !isPaid(priceOfBomb(length, blows(), discount()))) return tell();
    spendBlows(length);
    // `whole` is read once, before the first strike, so breaking jars does not shorten the list
    // being walked.
    const prizes = shelf.whole.map((jar) => shelf.strike(jar));
    send(Protocol.S_2_C_PLAY_JAR_BOMB, { jarType });
    win(jarType, prizes);
  });

  on(Protocol.C_2_S_PLAY_JAR_RESET, ({ jarType }) => {
    const shelf = shelfOf(jarType);
    if (!shelf) return tell();
    shelf.renew();
    send(Protocol.S_2_C_PLAY_JAR_RESET, { jarType });
  });

  /** Replaces a completely broken shelf when the player leaves. */
  on(Protocol.C_2_S_PLAY_JAR_LEAVE, () => {
    for (const shelf of shelves) {
      if (shelf.whole.length === 0) shelf.renew();
    }
  });
});
