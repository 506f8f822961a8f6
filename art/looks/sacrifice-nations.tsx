/*
 * Shows the ranking of three nations as a dialog over the dimmed sacrifice scene. Columns, chests
 * and threshold lines share one vertical scale, built from FOOT and HIGH, so a column visibly
 * reaches the chests it has earned. The lines are drawn after the columns and therefore cross
 * them.
 */
import {
  ArrowButton,
  DialogFrame,
  Dim,
  INK,
  ListRow,
  Note,
  Plate,
  Pulse,
  RedDot,
  Seal,
  Text,
  Title,
  TopTabs,
} from '@/theme';
import { COLUMN } from '../scenes/sacrifice';
import { at, Pic } from './kit';
import sacrifice from './sacrifice';

/** Nation, letter, colour, part of the highest chest, total, and who gave most. */
const NATIONS = [
  ['shu', '蜀', 'green', 0.68, '136.20万', ['涿郡玄德', '常山子龙', '卧龙先生']],
  ['wu', '吴', 'red', 0.49, '98.45万', ['江东碧眼', '曲阿小将', '虚位以待']],
  ['wei', '魏', 'blue', 0.76, '152.08万', ['乱世奸雄', '虎痴将军', '洛水宓妃']],
] as const;
/**
 * The part is the chest's target over the highest one: 50万 of 200万 is 0.25. The parts in NATIONS
 * follow the same measure, 136.20万 giving 0.68, and must be changed by hand along with the totals.
 * Just "ready" brings the blaze, the red dot and full opacity; "got" and "shut" are dimmed alike.
 */
const CHESTS = [
  ['1208/5', 0.25, '50万', 'got'],
  ['1205/5', 0.6, '120万', 'ready'],
  ['1206/6', 1, '200万', 'shut'],
] as const;
/**
 * Indexed by place from zero, so it needs a colour for each of the three names a nation lists.
 */
const PLACES = [0xffd24a, 0xdfe6e8, 0xe0a070];

const FOOT = 600;
/**
 * Leaves out the edge at both ends, so that part 0 lies at FOOT and part 1 at FOOT - HIGH. The
 * column picture keeps its edges and is centred on FOOT - HIGH / 2, which makes its inner span
 * match. Were HIGH 400, the chest at 0.6 would stand at 600 - 240 = 360.
 */
const HIGH = COLUMN.height - 2 * COLUMN.edge;

/** What each nation has given, and which chests that opens. */
export default (
  <node name="nations" size="full">
    {sacrifice}
    <Dim />
    <DialogFrame size={[1120, 600]} title="排行" {...at(640, 398)} />
    <TopTabs texts={['国家', '个人']} {...at(162, 150)} />
    <ArrowButton left {...at(520, 152)} />
    <Seal text="今" size={[34, 34]} {...at(574, 152)} />
    <Text text="1月1日10:00 至 1月6日10:00" size={21} color={INK.gold} {...at(758, 153)} />
    <ArrowButton {...at(944, 152)} />
    {CHESTS.map(([chest, part, num, state]) => (
      <node {...at(196, FOOT - HIGH * part)}>
        {state === 'ready' && (
          <Pic path="ui/scenes/boards/blaze" size={[150, 150]}>
            <Pulse />
          </Pic>
        )}
        <Pic
          path={`ui/things/${chest}/bare`}
          size={[88, 88]}
          opacity={state === 'ready' ? 255 : 150}
        />
        {state === 'ready' && <RedDot x={42} y={32} />}
        <Plate size={[90, 30]} y={-50}>
          <Text text={num} color={INK.gold} />
        </Plate>
      </node>
    ))}
    {NATIONS.map(([nation, , , part], index) => (
      <Pic
        path={`ui/scenes/sacrifice/column/${nation}/${part}`}
        size={[COLUMN.width, COLUMN.height]}
        {...at(350 + index * 288, FOOT - HIGH / 2)}
      />
    ))}
    {CHESTS.map(([, part]) => (
      <Pic path="ui/scenes/sacrifice/threshold" size={[900, 6]} {...at(712, FOOT - HIGH * part)} />
    ))}
    {NATIONS.map(([, letter, colour, , total, names], index) => (
      <node {...at(486 + index * 288, 306)}>
        <Pic path={`ui/kit/rounds/${colour}`} size={[76, 76]} />
        <Title text={letter} size={42} />
        {names.map((name, place) => (
          <ListRow size={[156, 42]} y={-82 - place * 48}>
            <Text text={String(place + 1)} size={22} color={PLACES[place]!} align="left" x={-66} />
            <Text text={name} size={19} color={name === '虚位以待' ? INK.dim : INK.cream} x={14} />
          </ListRow>
        ))}
        <Text text={total} size={26} color={INK.gold} y={-262} />
      </node>
    ))}
    <Note text="本国捐献达到标准，即可领取宝箱。" {...at(640, 656)} />
  </node>
);
