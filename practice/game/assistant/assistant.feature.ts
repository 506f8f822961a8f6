/*
 * Does a player's chores by passing requests to the game's other features through his deputy. For
 * each chore, jobOf joins the settings with the number of times left; refusalOf turns that into a
 * code for the client, and finish repeats the chore until the number or the means run out.
 * Settings arrive as JSON in two different messages and are held in memory, where the next job
 * reads them.
 */
import { CHORE_REFUSAL } from '@/core/enum/AssistantEnum';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { ProtocolChestReward } from '@/network/protocol/ProtocolActivity';
import { Protocol_S2C_AssistantSetting } from '@/network/protocol/ProtocolAssistant';
import { pack } from '../../link/codec';
import { feature } from '../feature';
import { ancientCityChores } from './chores/ancientCity';
import { armyChores } from './chores/army';
import type { Choices, Chore, Errand } from './chores/Chore';
import { cityChores } from './chores/city';
import { confidantChores } from './chores/confidants';
import { corpsChores } from './chores/corps';
import { belongingsOf, gainsSince } from './chores/gains';
import { seaChores } from './chores/sea';
import { tavernChores } from './chores/tavern';
import { tradeChores } from './chores/trade';

const { TAVERN_TALK } = ASSISTANT_TYPE;
const { NONE, DONE, LACKS_GOODS, NOT_OPEN, NOTHING_TO_DO } = CHORE_REFUSAL;
/**
 * Chores by their ident. The groups must not share one, as the later group would replace the
 * earlier one's chore.
 */
const CHORES = {
  ...cityChores,
  ...armyChores,
  ...tradeChores,
  ...seaChores,
  ...tavernChores,
  ...confidantChores,
  ...corpsChores,
  ...ancientCityChores,
};

type Settings = Readonly<Record<number, { cfg?: Choices } | undefined>>;

interface Job {
  readonly chore: Chore;
  readonly errand: Errand;
  /** Number of times that the chore can be done now; undefined while the player has nothing for it. */
  readonly left: number | undefined;
}

/** Assistant of the player: settings of the chores, and their execution. */
export default feature((player, { on, send, atLogin, everyone, lords }) => {
  // The client's own text, kept beside the parsed settings so that login can return it unchanged.
  let settingInfo = '{}';
  let settings: Settings = {};
  /** Settings of the tavern chore, which the client stores separately. */
  let tavern: Choices = {};

  /** Chore with its settings; undefined without a feature for it. */
  const jobOf = (ident: number): Job | undefined => {
    const chore = CHORES[ident];
    const deputy = everyone().find((seat) => seat.player === player)?.deputy;
    if (!chore || !deputy?.canAsk(chore.by)) return undefined;
    const choices = (ident === TAVERN_TALK ? tavern : settings[ident]?.cfg) ?? {};
    // Missing or non-numeric choices count as 0, true as 1, and '5' as 5.
    const choice = (name: string) => Number(choices[name]) || 0;
    // Bound, since chores call these as plain functions of the errand.
    const ask = deputy.ask.bind(deputy);
    const look = deputy.look.bind(deputy);
    const errand = { player, lords, ask, look, choices, choice };
    // The number is taken now and not updated, so every look or run needs a new job.
    return { chore, errand, left: chore.left(errand) };
  };

  const refusalOf = (job: Job | undefined): CHORE_REFUSAL => {
    if (!job) return NOT_OPEN;
    if (job.left === undefined) return NOTHING_TO_DO;
    return job.left > 0 ? NONE : (job.chore.over ?? DONE);
  };

  const finish = (job: Job | undefined): CHORE_REFUSAL => {
    // Catches a missing job as well as an undefined, zero or negative number; for none of them
    // does refusalOf return NONE.
    if (!job?.left || job.left < 0) return refusalOf(job);
    const { chore, errand, left } = job;
    let done = 0;
    // Stops at the first failure. If five are left and the third fails, two are done, and that
    // still counts as success; the code for a lack is sent only if nothing was done.
    while (done < left && chore.once(errand)) done++;
    return done > 0 ? NONE : (chore.lack ?? LACKS_GOODS);
  };

  atLogin(() =>
    send(Protocol.S_2_C_ASSISTANT_SETTING, { ...new Protocol_S2C_AssistantSetting(), settingInfo }),
  );
  on(Protocol.C_2_S_ASSISTANT_SETTING, (request) => {
    // Parsed first: if the text is malformed, this throws, and both old values remain.
    settings = JSON.parse(request.settingInfo);
    settingInfo = request.settingInfo;
  });
  on(Protocol.C_2_S_GAME_CONFIG, ({ config_info }) => {
    tavern = JSON.parse(config_info).tavern;
  });
  on(Protocol.C_2_S_ASSISTANT_EXECUTABLE_INFO, ({ ids }) => {
    const errCodes = ids.map((ident) => refusalOf(jobOf(ident)));
    send(Protocol.S_2_C_ASSISTANT_EXECUTABLE_INFO, { err: 0, errCodes });
  });
  on(Protocol.C_2_S_ASSISTANT_FINISH, ({ ident }) => {
    // Must be taken before the chore runs, since the rewards are the difference from this state.
    const before = belongingsOf(player);
    const errCode = finish(jobOf(ident));
    const gains = gainsSince(player, before);
    const count = Buffer.alloc(2);
    // The rewards follow the message as raw bytes: a 16-bit count, then the packed entries.
    count.writeInt16LE(gains.length);
    const rewards = gains.map((gain) => pack(ProtocolChestReward, gain));
    send(Protocol.S_2_C_ASSISTANT_FINISH, { ident, errCode }, count, ...rewards);
  });
});
