import { Align, BRUSH_FONT, type PrefabContent, type PrefabHandler, RichText } from '@/engine';
import { Appear, CloseButton, KitSprite } from '@/theme';
import { FitAround } from '@/theme/FitAround';

interface FirstFrameProps {
  size?: readonly [width: number, height: number];
  title?: string;
  /** The method of the close button; without one there is no such button. */
  onClose?: PrefabHandler;
  /** Content of the middle and of the foot. */
  middle?: PrefabContent;
  foot?: PrefabContent;
  children?: PrefabContent;
}

/**
 * The board of a first-level pop-up, whose parts keep their places at any size: the nodes "bg", in it
 * "title_parent/title", "mid_parent", "bottom_parent" and "close_btn".
 */
export function FirstFrame({
  size = [670, 440],
  title = '',
  onClose,
  middle,
  foot,
  children,
}: FirstFrameProps) {
  return (
    <node name="bg" size={size}>
      <KitSprite part="ui/kit/panel" />
      <Appear />
      <node name="title_parent" size={[0, 56]}>
        <Align top={-26} />
        <node name="plaque" size={[220, 56]}>
          <KitSprite part="ui/kit/titlePlaque" />
          <FitAround around="title" room={118} minWidth={220} />
        </node>
        <node name="title" color={0xf6d78d} y={1}>
          <RichText fontFamily={BRUSH_FONT} fontSize={34} text={title} />
        </node>
      </node>
      <node name="mid_parent">{middle}</node>
      <node name="bottom_parent" size={[0, 90]}>
        <Align left={0} right={0} bottom={20} />
        {foot}
      </node>
      {children}
      {onClose !== undefined && (
        <CloseButton name="close_btn" click={onClose}>
          <Align right={-12} top={-12} />
        </CloseButton>
      )}
    </node>
  );
}
