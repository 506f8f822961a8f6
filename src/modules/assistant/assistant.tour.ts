/*
 * Lists the stops of a tour through the assistant's views, each with the name of a view and, where
 * it needs them, the arguments it opens with. The view of results gets ready-made entries, one of
 * them refused. The setting panels get a function instead, which fetches the setting from the
 * assistant at hand and adds the chore's title.
 */
import { tour } from '@test/tour/Stop';

export default tour(
  { see: 'ASSISTANT_VIEW' },
  {
    see: 'ASSISTANT_FINISH_VIEW',
    with: [
      [
        {
          type: 4,
          errorCode: 0,
          rewards: [
            { type: 2, value: 29 },
            { type: 6, num: 3, value: 101 },
          ],
        },
        { type: 13, errorCode: 0, rewards: [] },
        { type: 1, errorCode: 3, rewards: [] },
      ],
    ],
  },
  {
    see: 'ASSISTANT_SET_CITY_FIGHT',
    // The id has to belong to the chore whose panel is shown; the exclamation mark only silences
    // the compiler if no setting is found.
    with: ({ assistant }) => [assistant.getSettingInfoById(29)!, '攻打敌城'],
  },
  {
    see: 'ASSISTANT_SET_HUNT',
    with: ({ assistant }) => [assistant.getSettingInfoById(8)!, '狩猎'],
  },
  {
    see: 'ASSISTANT_SET_INVEST',
    with: ({ assistant }) => [assistant.getSettingInfoById(19)!, '城市开发'],
  },
  {
    see: 'ASSISTANT_SET_JAR',
    with: ({ assistant }) => [assistant.getSettingInfoById(10)!, '砸罐子'],
  },
  {
    see: 'ASSISTANT_SET_LEVY',
    with: ({ assistant }) => [assistant.getSettingInfoById(0)!, '征收银两'],
  },
  {
    see: 'ASSISTANT_SET_PIRATE',
    with: ({ assistant }) => [assistant.getSettingInfoById(22)!, '劫掠海船'],
  },
  {
    see: 'ASSISTANT_SET_SMELT',
    with: ({ assistant }) => [assistant.getSettingInfoById(18)!, '冶炼'],
  },
  {
    see: 'ASSISTANT_SET_SPIN',
    with: ({ assistant }) => [assistant.getSettingInfoById(5)!, '工坊织造'],
  },
  {
    see: 'ASSISTANT_SET_TAVERN_TALK',
    with: ({ assistant }) => [assistant.getSettingInfoById(26)!, '酒馆交谈'],
  },
  {
    see: 'ASSISTANT_SET_TOWER',
    with: ({ assistant }) => [assistant.getSettingInfoById(9)!, '试炼扫荡'],
  },
);
