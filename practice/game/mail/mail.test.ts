/*
 * Plays the mail features through protocol messages and compares the replies, the mailbox and the
 * player's goods with what is expected. Delayed letters need two steps: the test moves the faked
 * clock, then sends a keep-alive request, in which the features look at the time. Letters are
 * posted straight into the mailbox where only their goods matter, and through a request where the
 * answer of a lord matters.
 */
import { play } from '@test/playFeatures';
import { afterEach, beforeEach, expect, test, vi } from 'vitest';
import { MailDrawResult } from '@/core/enum/MailEnum';
import { REWARD_GOODS_TYPE as Kind, MAIL_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import formations from '../formation/formations.feature';
import { areaOf } from '../homes';
import { makeLords } from '../lords';
import warlords from '../new_world/data/lords.json';
import mail from './mail.feature';
import mailLife from './mailLife.feature';

const { MAIL_TYPE_SYS, MAIL_TYPE_PLAYER, MAIL_TYPE_BATTLE, MAIL_TYPE_ALL } = MAIL_TYPE;
/** 成都, for the first ten levels, and 襄阳. */
const [CHENGDU, XIANGYANG] = [11, 32];
const SILVER = { costType: Kind.COIN, value: 300 };
const ARMOUR = { costType: Kind.EQUIPMENT, value: 209, num: 1 };

beforeEach(() => {
  // Only Date is replaced, so the time stands still until a test advances it, while real timers
  // keep running.
  vi.useFakeTimers({ toFake: ['Date'] });
});
afterEach(() => {
  vi.useRealTimers();
});

test('goods of a letter are given once; what has no room stays in it, and the letter with it', () => {
  const { player, ask } = play([mail]);
  const post = (...goods: object[]) =>
    player.mailbox.post({
      type: MAIL_TYPE_SYS,
      title: '赏',
      content: '',
      goods: goods as [typeof SILVER],
    }).id;
  const draw = (mail_id: number) =>
    ask(Protocol.C_2_S_MAIL_REWARD, { mail_id }).get(Protocol.S_2_C_GET_REWARD_REPLY);
  const before = player.goods.get(Kind.COIN);
  const id = post(SILVER);
  expect([draw(id), draw(id)]).toEqual([
    { mail_id: id, reply: MailDrawResult.GRANTED },
    { mail_id: id, reply: MailDrawResult.REFUSED },
  ]);
  expect(player.goods.get(Kind.COIN) - before).toBe(300);

  // Without warehouse places the armour cannot be taken, while silver needs no place.
  player.info.warehouse_num = 0;
  const full = post(SILVER, ARMOUR);
  post(SILVER);
  const all = ask(Protocol.C_2_S_MAIL_DRAW_ALL_REWARD, {});
  // The 300 silver are those of the second letter. The one with the armour keeps its own silver
  // too, and does not stop the other from being drawn.
  expect(all.get(Protocol.S_2_C_MAIL_DRAW_ALL_REWARD)).toMatchObject({
    err_code: MailDrawResult.NO_ROOM,
    mail_rewards: [{ cost_type: Kind.COIN, item_id: 0, num: 300 }],
  });
  expect(player.goods.get(Kind.COIN) - before).toBe(600);
  post(SILVER);
  post(SILVER);
  const twice = ask(Protocol.C_2_S_MAIL_DRAW_ALL_REWARD, {});
  // Equal goods of several letters are added up in one entry: 2 × 300 = 600. The silver beside the
  // armour is still not among them.
  expect(twice.get(Protocol.S_2_C_MAIL_DRAW_ALL_REWARD)).toMatchObject({
    mail_rewards: [{ cost_type: Kind.COIN, item_id: 0, num: 600 }],
  });
  // Neither way of deleting may remove a letter that still holds goods; the emptied ones go.
  ask(Protocol.C_2_S_DEL_MAIL, { mail_id: full });
  ask(Protocol.C_2_S_DEL_ALLMAIL, { mail_type: MAIL_TYPE_ALL });
  expect(player.mailbox.mails.map((one) => one.id)).toEqual([full]);
});

test('lords answer letters after a while; those to nobody come back', () => {
  const { player, ask } = play([mail]);
  const [lord] = makeLords('1');
  const write = (recver_name: string) => {
    const lengths = { recver_name_len: 0, title_len: 0, content_len: 0 };
    ask(Protocol.C_2_S_SEND_MAIL, { recver_name, title: '结盟', content: '同心', ...lengths });
  };
  const letters = () => player.mailbox.mails.map(({ sender, title }) => [sender, title]);
  write(lord.name);
  write("<a href='event:5,x'>");
  // No time has passed yet, so only the letter to an unknown name has come back; the lord's answer
  // is still due.
  ask(Protocol.C_2_S_KEEP_ALIVE, {});
  expect(letters()).toEqual([[undefined, '查无此人']]);
  // The unknown name contains markup, which must not reach the text of the returned letter.
  expect(player.mailbox.mails[0].content).not.toContain('<');
  vi.advanceTimersByTime(10_000);
  ask(Protocol.C_2_S_KEEP_ALIVE, {});
  // A second request at the same time shows that an answer is delivered only once.
  ask(Protocol.C_2_S_KEEP_ALIVE, {});
  expect(letters().slice(1)).toEqual([[lord.name, '回：结盟']]);

  // Abroad, a name from the list of warlords must find its addressee as well.
  player.isAbroad = true;
  write(warlords[0].name);
  vi.advanceTimersByTime(10_000);
  ask(Protocol.C_2_S_KEEP_ALIVE, {});
  expect(letters().slice(2)).toEqual([[warlords[0].name, '回：结盟']]);
});

test('the world writes now and then, and a full mailbox loses nothing that can still be taken', () => {
  const { player, ask } = play([mail, mailLife]);
  const gift = player.mailbox.post({
    type: MAIL_TYPE_SYS,
    title: '',
    content: '',
    goods: [SILVER],
  });
  // An hour is longer than the longest pause between letters, 90 + 150 seconds, so each round is
  // due to bring something, far more than the 60 emptied letters allowed below.
  for (let hour = 0; hour < 100; hour++) {
    vi.advanceTimersByTime(3_600_000);
    ask(Protocol.C_2_S_KEEP_ALIVE, {});
  }
  const { mails } = player.mailbox;
  // The gift was never drawn, so the very same object must have outlived all later letters.
  expect(mails).toContain(gift);
  expect(mails.some(({ type }) => type === MAIL_TYPE_PLAYER)).toBe(true);
  expect(mails.filter(({ isEmpty }) => isEmpty).length).toBeLessThanOrEqual(60);
});

/** Lets the raiders come to a lord's home, if they want to. */
function beRaided({ player, ask }: ReturnType<typeof play>, home: number): void {
  player.info.world_area_id = home;
  // The random number excludes a letter of the court or of a neighbour.
  const random = vi.spyOn(Math, 'random').mockReturnValue(0.21);
  // With 0.21, a roll out of 5 gives 1 (1.05 rounded down), so the court stays silent, and a roll
  // out of 4 gives 0 (0.84 rounded down), which picks a raid if the home allows one.
  ask(Protocol.C_2_S_KEEP_ALIVE, {});
  random.mockRestore();
}

test('nobody raids a lord who lives in a peaceful area', () => {
  const seat = play([formations, mail, mailLife], true);
  beRaided(seat, CHENGDU);
  expect(seat.player.mailbox.mails.map(({ type }) => type)).not.toContain(MAIL_TYPE_BATTLE);
});

test.each([
  ['wins merit when his army holds the walls', true],
  ['loses silver when he has none', false],
])('a raided lord %s', (_, hasArmy) => {
  const seat = play([formations, mail, mailLife], true);
  const { player } = seat;
  // Without formations nobody defends the city, which decides the outcome of the raid.
  if (!hasArmy) player.formations.clear();
  const { level, goods } = player;
  const before = goods.get(Kind.COIN);
  beRaided(seat, XIANGYANG);
  const letter = player.mailbox.mails.at(-1);
  expect(letter?.type).toBe(MAIL_TYPE_BATTLE);
  expect(letter?.content).toContain('event:2,240b02030405600');
  // He can march against the raider, who lives in an area for the same levels.
  const raider = seat.lords().find(({ name }) => letter?.content.includes(name));
  expect(areaOf(raider?.info.world_area_id ?? 0)?.maxLevel).toBe(areaOf(XIANGYANG)?.maxLevel);
  // Merit waits in the letter as goods, whereas lost silver is gone at once: at level 20, a
  // victory brings 100 merit and a defeat costs 600 silver.
  expect(letter?.goods).toEqual(hasArmy ? [{ costType: Kind.MILITARY, value: 5 * level }] : []);
  expect(before - goods.get(Kind.COIN)).toBe(hasArmy ? 0 : 30 * level);
});
