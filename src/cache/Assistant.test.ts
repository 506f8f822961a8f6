import { beforeAll, expect, test } from 'vitest';
import { ASSISTANT_TYPE } from '@/core/enum/TypeEnum';
import { Protocol } from '@/network/protocol/Protocol';
import { fillStaticData } from '@/static_data/fillStaticData';
import { GameServer } from '../../test/gameServer';
import { Assistant } from './Assistant';

const { FREEDRAFT, SEATRADE } = ASSISTANT_TYPE;

let server: GameServer;
let assistant: Assistant;

beforeAll(() => {
  fillStaticData();
  server = new GameServer();
  assistant = new Assistant();
});

const receive = (settingInfo: string) =>
  server.answer(Protocol.S_2_C_ASSISTANT_SETTING, { settingInfo });

test('settings come back as the server has sent them; what cannot be read changes nothing', () => {
  receive(
    `{"${FREEDRAFT}":{"open":true},"${SEATRADE}":{"cfg":{"s1":[1,2],"new":0}},"999":{"open":true}}`,
  );
  // An empty text, a parsed null and broken JSON must each leave the first message's settings in
  // force.
  for (const text of ['', 'null', '{"2":']) receive(text);
  assistant.saveSettingData();
  const [[id, request]] = server.requests;
  const { settingInfo, settingInfoLen } = request as {
    settingInfo: string;
    settingInfoLen: number;
  };
  const saved = JSON.parse(settingInfo);
  expect([id, settingInfoLen]).toEqual([Protocol.C_2_S_ASSISTANT_SETTING, settingInfo.length]);
  // Equal keys show that 999 was dropped. Integer-like object keys come out ascending, so the map
  // must be in ascending order too.
  expect(Object.keys(saved).map(Number)).toEqual([...assistant.settingInfoMap.keys()]);
  expect(saved[FREEDRAFT]).toEqual({ cfg: {}, open: true });
  expect(saved[SEATRADE]).toEqual({ cfg: { s1: [1, 2], new: 0 }, open: false });
  // Null for a single chore, unlike null for the whole text, resets that chore.
  receive(`{"${FREEDRAFT}":null}`);
  expect(assistant.getSettingInfoById(FREEDRAFT)?.isOpen).toBe(false);
});
