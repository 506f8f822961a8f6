import { Align, Button, PageView, type PrefabContent } from '@/engine';
import { ArrowButton, CloseButton, Dim } from '@/theme';

interface GiftWindowProps {
  name: string;
  /** The middle of the boards on its pages. */
  boardX: number;
  children: PrefabContent;
}

/** The window round the pages with gifts; a tap beside them closes it. */
export const GiftWindow = ({ name, boardX, children }: GiftWindowProps) => (
  <node name={name} size="full">
    {children}
    <Dim name="bgMask">
      <Button pressScale={1} />
    </Dim>
    <node name="pageview" size={[1280, 600]}>
      <Align left={0} right={0} />
      <PageView />
      <node name="view" size="full">
        <node name="content" />
      </node>
    </node>
    <ArrowButton name="leftBtn" left x={boardX - 490} />
    <ArrowButton name="rightBtn" x={boardX + 470} />
    <CloseButton name="btnClose" x={boardX + 412} y={206} />
  </node>
);
