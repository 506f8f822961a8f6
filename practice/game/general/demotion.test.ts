/*
 * Checks what comes back when a general is reset by token or gives way to an heir, who may not be
 * reset, and when the activity tells its terms. The first tests play both features through begin,
 * which empties the player's goods so that whatever is there afterwards was returned. The later
 * ones call the return rules directly: invest builds a bare investment in which one part is
 * changed, and amounts gives only what that part adds.
 */
import { play } from '@test/playFeatures';
import { expect, test } from 'vitest';
import { REWARD_GOODS_TYPE as Kind } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { Protocol_S2C_GeneralEpiphanyInfo } from '@/network/protocol/ProtocolGeneral';
import { demotionReturns, type Investment, inheritanceReturns } from '@/rules/generalReturns';
import { addItem } from '../equipment/items';
import demotion from './demotion.feature';
import { makeGeneral } from './generals';
import inheritance from './inheritance.feature';
import { returnTables } from './investments';

/** Ids of 马岱 in white and green quality; the insight has cost at least 400 buns. */
const [MA_DAI, GREEN_MA_DAI] = [16, 216];
const [DEMOTION_TOKEN, INHERIT_TOKEN] = [1411, 842];
/** Id of 关羽, who can be recruited and has an exclusive weapon. */
const GUAN_YU = 502;

function begin(tokenKind: number) {
  const { player, ask } = play([demotion, inheritance]);
  const general = makeGeneral(GREEN_MA_DAI, 3);
  Object.assign(general, { tavern_add_leader: 15, countrol_level: 3, reincarnation_times: 1 });
  player.generals.push(general);
  player.feasted.set(general, 40);
  player.meals.set(GREEN_MA_DAI, new Map([[3, 50]]));
  // The heir becomes the only recruit, so that a test can see him leave the list.
  player.recruits.clear();
  player.recruits.set(GUAN_YU, makeGeneral(GUAN_YU, 1));
  // Emptied before the token is added, so that goods later shows returns alone.
  for (const kind of player.goods.kinds) player.goods.add(kind, -player.goods.get(kind));
  const [token] = addItem(player, tokenKind);
  const owned = () => player.generals.map(({ id }) => id);
  // Names each positive amount by its kind and, where the thing is not 0, by its number, as in
  // SKILL_CARD2.
  const goods = () =>
    Object.fromEntries(
      player.goods.kinds.flatMap((kind) =>
        player.goods
          .thingsOf(kind)
          .filter(([, count]) => count > 0)
          .map(([thing, count]) => [Kind[kind] + (thing || ''), count]),
      ),
    );
  return { player, ask, token, owned, goods };
}

test('a share of what a general has cost comes back, and he begins anew as who he was first', () => {
  const { ask, token, owned, goods } = begin(DEMOTION_TOKEN);
  const request = { ep_db_id: token.id, general_id: GREEN_MA_DAI };
  const answer = ask(Protocol.C_2_S_REBUILD_GENERAL_BY_ITEM, request);
  expect(answer.get(Protocol.S_2_C_REBUILD_GENERAL_BY_ITEM)).toMatchObject({
    remove_general_id: GREEN_MA_DAI,
    general: { id: MA_DAI, level: 1, countrol_level: 0 },
  });
  expect(owned()).toContain(MA_DAI);
  expect(token.count).toBe(0);
  // Shares are rounded down: 90 percent of 15 leader gifts is 13.5 and leaves 13, while 400 buns
  // give 360.
  expect(goods()).toEqual({
    // 50 for level 3, and 702,100 for his rebirth at level 60.
    MILITARY: 5266,
    LEADERTAVERN: 13,
    ARENA_INTEGRAL: 270,
    BUN: 360,
    MEAT: 225,
    WINE: 153,
    PEARL: 18,
    JADE: 9,
    CENSER: 4,
    KAOSHANG: 9,
  });
});

test('who inherits comes at the first level, and all comes back but for cards and weapons', () => {
  const { player, ask, token, owned, goods } = begin(INHERIT_TOKEN);
  ask(Protocol.C_2_S_Inherit, {
    ep_db_id: token.id,
    demotion_general_id: GREEN_MA_DAI,
    inherit_general_id: GUAN_YU,
  });
  expect(owned()).toContain(GUAN_YU);
  expect(owned()).not.toContain(GREEN_MA_DAI);
  expect(player.recruits.has(GUAN_YU)).toBe(false);
  // These are full amounts, unlike the 90 percent of the token above: 300 instead of 270, and 15
  // instead of 13.
  expect(goods()).toMatchObject({
    ARENA_INTEGRAL: 300,
    LEADERTAVERN: 15,
    WINE: 170,
    SKILL_CARD2: 1,
  });
});

test.each<[string, number, object]>([
  ['the last of his kind', GREEN_MA_DAI, {}],
  ['one who stands on the stage', GREEN_MA_DAI, {}],
  ['somebody else’s', GUAN_YU, {}],
])('%s cannot be demoted', (who, general_id) => {
  const { player, ask, token } = begin(DEMOTION_TOKEN);
  // The general from begin was pushed last, so he is the one left.
  if (who.includes('last')) player.generals.splice(0, player.generals.length - 1);
  // An entry in seated is enough to count as standing on the stage.
  if (who.includes('stage')) player.seated.set(GREEN_MA_DAI, GREEN_MA_DAI);
  const request = { ep_db_id: token.id, general_id };
  // No message at all goes out, and the token is not used up.
  expect(ask(Protocol.C_2_S_REBUILD_GENERAL_BY_ITEM, request).size).toBe(0);
  expect(token.count).toBe(1);
});

test('the activity offers its terms to whoever has joined since', () => {
  const { player, ask } = begin(DEMOTION_TOKEN);
  const news = () => ask(Protocol.C_2_S_KEEP_ALIVE, {}).get(Protocol.S_2_C_ACTIVITY_INFO);
  // The first call sends the terms; the second finds them unchanged and is silent.
  news();
  expect(news()).toBeUndefined();
  // A new general with an offer changes the terms, which are then sent with his entry: 100 gold
  // for 95 percent.
  player.generals.push(makeGeneral(226, 1));
  expect(news()).toMatchObject({
    activityInfo: expect.stringContaining('{"226":[100,95]}'),
  });
});

// Returned shares for each answer.

const invest = (change: Partial<Investment>): Investment => ({
  general: makeGeneral(GUAN_YU, 1),
  soldiers: { transfer_times: 0, soldier_id: [] },
  insight: new Protocol_S2C_GeneralEpiphanyInfo(),
  feast: { lvl: 0, current_exp: 0 },
  ...change,
});
const amounts = (change: Partial<Investment>, percent = 100, hasToken = false) => {
  // Whatever a bare general returns is subtracted below, so the expected values show the changed
  // part alone.
  const before = demotionReturns(returnTables, invest({}), percent, hasToken);
  return Object.fromEntries(
    demotionReturns(returnTables, invest(change), percent, hasToken)
      .map(({ type, ident, num }) => {
        const known = before.find((one) => one.type === type && one.ident === ident)?.num ?? 0;
        return [Kind[type] + (ident || ''), num - known] as const;
      })
      .filter(([, num]) => num > 0),
  );
};

// An empty object means that the change adds nothing. Amounts add up over the steps: five
// transfers return the 1000 coins of three and 6000 more.
test.each<[string, Partial<Investment>, object]>([
  ['two transfers', { soldiers: { transfer_times: 2, soldier_id: [] } }, {}],
  [
    'three transfers',
    { soldiers: { transfer_times: 3, soldier_id: [] } },
    { COIN: 1000, SOULWILL: 5000 },
  ],
  [
    'five transfers',
    { soldiers: { transfer_times: 5, soldier_id: [] } },
    { COIN: 7000, SOULWILL: 55_000 },
  ],
  [
    'two reinforcements of one, one of the other',
    { soldiers: { transfer_times: 0, soldier_id: [106, 405] } },
    { REINFORCED50: 60, REINFORCED51: 100, REINFORCED52: 90, REINFORCED54: 150 },
  ],
  [
    'senior army levels',
    { feast: { lvl: 203, current_exp: 0 } },
    expect.objectContaining({ PEARL: 36, JADE: 19, CENSER: 13 }),
  ],
])('returns for %s', (_case, change, expected) => {
  expect(amounts(change)).toEqual(expected);
});

// 30 drawings and 1440 stones.
test.each([
  [90, true, { EX_DRAWING2: 3, RANDOM_EX_WEAPON: 81, EW_STONE: 1089 }],
  [80, true, { RANDOM_EX_WEAPON: 72, EW_STONE: 806 }],
  [60, true, { RANDOM_EX_WEAPON: 58, EW_STONE: 406 }],
  [100, false, { EX_DRAWING2: 30, EW_STONE: 1440 }],
])('of a weapon, at %i percent with a token: %s', (percent, hasToken, expected) => {
  // Without a token all 30 drawings and 1440 stones return as they were; with one, the drawings
  // come back mostly or wholly as random pieces, such as 3 drawings and 81 pieces at 90 percent.
  expect(amounts({ weapon: { ex_rank: 3, ex_level: 2 } }, percent, hasToken)).toEqual(expected);
});

test('an heir gets drawings for his own weapon', () => {
  const investment = invest({ weapon: { ex_rank: 3, ex_level: 2 } });
  const returns = inheritanceReturns(returnTables, investment, GUAN_YU, 50);
  const drawings = returns.find(({ type }) => type === Kind.EX_DRAWING);
  // Half of the 30 drawings, made out for the weapon that belongs to the heir.
  expect(drawings).toMatchObject({ num: 15 });
  expect(drawings?.ident).toBe(returnTables.exclusiveWeapon.getWeaponByGid(GUAN_YU)?.drawingId);
});
