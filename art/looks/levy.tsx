/*
 * Draws the levy screen: a land with villages, an event over each of three of them, and the
 * petition of the chosen one. EVENTS and CHOSEN tie the parts together, since the label that
 * stands out, the petitioner's picture and the heading of the paper are all taken from them. The
 * figures at the left and the amounts along the lower edge are fixed.
 */
import { GreenButton, Heading, Paper, Part, Plate, RoundButton, Text } from '@/theme';
import { VILLAGES } from '../scenes/levy';
import { at, Facts, LowerEdge, Pic, PlaceWindow } from './kit';

/**
 * Label and value for each row, both as text shown by Facts.
 */
const FIGURES = [
  ['民心', '100'],
  ['民居等级', '45'],
  ['城市开发', '900'],
  ['银库等级', '30'],
  ['征收科技', '30'],
  ['铸币等级', '28'],
  ['繁荣度', '2100'],
] as const;

/**
 * The position in this list is also the index into VILLAGES, so there must be no more events than
 * villages. The names are part of the petitioner's path as well, and renaming one asks for another
 * picture.
 */
const EVENTS = ['富商行贿', '丰收之年', '山贼投诚'] as const;
/**
 * An index into EVENTS. The plea and the two answers on the paper are written out for the first
 * event and do not follow this number, so they have to be changed with it.
 */
const CHOSEN = 0;

/** The name of an event over the village to which it has come. */
const Event = ({ index }: { index: number }) => {
  // The assertion relies on a village for each event. Both forms of the label hang over that
  // point.
  const [x, y] = VILLAGES[index]!;
  const text = `<${EVENTS[index]}>`;
  // The chosen event gets the larger, brighter row, set 4 higher, with an arrow between it and the
  // village.
  return index === CHOSEN ? (
    <node {...at(x, y - 74)}>
      <Part part="ui/kit/arrow" size={[26, 32]} angle={-90} y={-32} />
      <Part part="ui/kit/listRowSelected" size={[150, 44]} />
      <Text text={text} size={21} color={0xffffcc} outline={3} outlineColor={0x5a130d} />
    </node>
  ) : (
    <Plate size={[132, 34]} {...at(x, y - 70)}>
      <Text text={text} size={19} />
    </Plate>
  );
};

/** Harvest time: carts bring grain and coin to the city, and people come with their petitions. */
export default (
  <PlaceWindow
    name="levy"
    title="科技"
    tabs={['科技', '征兵', '兵书', '征收']}
    chosen={3}
    picture="ui/scenes/levy/land"
  >
    {EVENTS.map((_, index) => (
      <Event index={index} />
    ))}
    <Part part="ui/kit/panelPlain" size={[232, 300]} {...at(132, 282)}>
      <Heading text="民情" width={204} y={122} />
      <Facts facts={FIGURES} width={204} step={33} y={86} />
    </Part>
    <Pic
      path={`ui/scenes/levy/petitioner/${EVENTS[CHOSEN]}`}
      size={[320, 300]}
      {...at(1092, 194)}
    />
    <Paper size={[330, 322]} {...at(1092, 470)}>
      <Text text={`<${EVENTS[CHOSEN]}>`} size={28} color={0x8d2419} y={124} />
      <Text
        text="城中富商献上金银，想少缴些税。"
        size={22}
        color={0x3a2114}
        width={208}
        lineHeight={33}
        y={60}
      />
      <GreenButton text="A:严词拒绝" size={[270, 60]} y={-26} />
      <GreenButton text="B:笑而纳之" size={[270, 60]} y={-98} />
    </Paper>

    <LowerEdge radius={72} />
    <Text text="本次征收" size={20} color={0xc9b08a} align="left" {...at(290, 688)} />
    <Pic path="ingot/silver" size={[36, 36]} {...at(400, 687)} />
    <Text text="2,480" size={28} color={0xffe9a8} align="left" {...at(426, 688)} />
    <RoundButton radius={58} icon="收入" caption="征收" {...at(640, 650)} />
    <Text text="剩余次数" size={20} color={0xc9b08a} align="left" {...at(756, 688)} />
    <Text text="7/10" size={26} color={0xffe9a8} align="left" {...at(850, 688)} />
    <RoundButton colour="red" icon="印" caption="强征" {...at(1030, 662)} />
    <Text text="20" size={22} align="left" {...at(1078, 674)} />
    <Text text="黄金" size={22} color={0xffff63} align="left" {...at(1112, 674)} />
  </PlaceWindow>
);
