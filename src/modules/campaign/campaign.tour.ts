/*
 * Lists the campaign's screens for the tour, with the taps or arguments that lead to each. An
 * entry with from starts at another screen, so CAMPAIGN_VIEW and PRE_FIGHT_VIEW carry many of the
 * others, and as gives a second name to a screen that is visited in another state.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'CAMPAIGN_VIEW', tap: 'fightBtn' },
  { see: 'PRE_FIGHT_VIEW', from: 'CAMPAIGN_VIEW', tap: 'bg/15509' },
  { see: 'PRE_FIGHT_FORMATION_VIEW', from: 'PRE_FIGHT_VIEW', tap: 'formation_btn' },
  { see: 'GENERAL_INFO_POP_VIEW', from: 'PRE_FIGHT_VIEW', tap: 'theirs_0/formation_army' },
  { see: 'REPEAT_FIGHT_VIEW', from: 'PRE_FIGHT_VIEW', tap: 'repeat_attack_btn' },
  { see: 'INSTANCE_GUIDE_VIEW', from: 'PRE_FIGHT_VIEW', tap: 'guide_btn' },
  { see: 'TROOP_TEAM_VIEW', from: 'CAMPAIGN_VIEW', tap: ['bg/15508', 'attack_btn'] },
  { see: 'COPY_VIEW' },
  { see: 'CAMPAIGN_VIEW', as: 'activity', tap: 'btnActiveCopy' },
  {
    see: 'CAMPAIGN_VIEW',
    as: 'beginning',
    // Chapter 1 is entered by a call inside the page, with no tap to follow. The two chapter tabs
    // below start from this stop.
    first: ({ player }) =>
      player.page.evaluate(() => globalThis.game.Account.get().role.campaign.enterInstance(1, 0)),
    tap: [],
  },
  { tab: 'MOUDLE_CHAPTER_SOLDIERS', from: 'CAMPAIGN_VIEW beginning', tap: 'enemy_info_btn' },
  {
    tab: 'MOUDLE_CHAPTER_SKILLS',
    from: 'CAMPAIGN_VIEW beginning',
    tap: ['enemy_info_btn', 'btn_1'],
  },
  { tab: 'MOUDLE_ACHIEVEMENT' },
  { tab: 'MOUDLE_HARD_ACHIEVEMENT' },
  { see: 'ELITE_VIEW', with: [5, 10] },
  { see: 'ELITE_DROP_VIEW', from: 'ELITE_VIEW', tap: 'stone_cell' },
  { see: 'ELITE_MAX_VIEW', from: 'ELITE_VIEW', tap: 'card_btn' },
  { see: 'GENERAL_SWEEP_VIEW', with: [2, 4] },
  {
    see: 'GENERAL_CONVERT_VIEW',
    with: [{ covert_json: { ident: 1401, cost: 300, name: '铸魂铁' } }],
  },
  { miss: 'BROKEN_FORMATION_VIEW', why: 'looks like PRE_FIGHT_FORMATION_VIEW' },
);
