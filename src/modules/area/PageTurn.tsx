import { Align } from '@/engine';
import { Note, Part, RoundButton, Text, Title } from '@/theme';

/** Position beside the player's letters. */
export const PAGE_X = 26;

const Turn = ({ name, side, click }: { name: string; side: -1 | 1; click: string }) => (
  <RoundButton name={name} radius={26} x={PAGE_X + side * 196} active={false} click={click}>
    <Align top={72} />
    <Part part="ui/kit/arrow" size={[22, 30]} scale={[side, 1]} x={side * 2} />
  </RoundButton>
);

/** The name of an area and the page that is shown of it, between the buttons that turn it. */
export const PageTurn = () => (
  <>
    <Part part="ui/kit/titlePlaque" name="title" size={[330, 62]} x={PAGE_X}>
      <Align top={67} />
      <Title name="name" size={36} width={190} x={-18} y={1} />
      <Text name="page_num" size={24} outline={4} outlineColor={0x5a130d} x={96} />
      <Note text="页" x={120} />
    </Part>
    <Turn name="front_page" side={-1} click="onFrontPage" />
    <Turn name="next_page" side={1} click="onNextPage" />
  </>
);
