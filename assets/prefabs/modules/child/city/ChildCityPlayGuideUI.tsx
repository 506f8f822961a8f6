/*
 * Builds a dialog whose three pages lie in one content node behind a mask, so that what is outside
 * the view is cut off. Turning the pages reports to "_showArrowByPageView", while the arrows call
 * "onLeft" and "onRight". The small radios below stand for the pages. Both the close button and
 * the confirming button end in "disposeSelf". Handlers are given by name, so a renamed one has to
 * be changed here too.
 */
import { Mask, PageView, type PrefabContent, ToggleGroup } from '@/engine';
import { ChildCityPlayGuideUI } from '@/modules/child/city/ChildCityPlayGuideUI';
import { SEASONS } from '@/modules/child/city/cityLook';
import {
  ArrowButton,
  DialogFrame,
  Dim,
  GoldButton,
  ON_PAPER,
  Paper,
  Radio,
  Text,
  Title,
} from '@/theme';
import { Pic } from '@/theme/Pic';

/**
 * Size of the page view and also of each page in it, so a page fills the view and its neighbours
 * fall outside the mask.
 */
const PAGE = [780, 400] as const;
/**
 * Ends with a slash because folder and picture names are appended directly, as in "affair/farm".
 */
const SCENE = 'ui/scenes/child_city/';
/**
 * Pairs of picture name and caption, shown from left to right in this order. With x = -300 + index
 * * 120 the six entries run from -300 to 300 and are centred. A seventh would land at 420, outside
 * the page's half width of 390.
 */
const AFFAIRS = [
  ['security', '治安'],
  ['business', '商业'],
  ['farm', '农业'],
  ['defence', '城防'],
  ['military', '军事'],
  ['news', '情报'],
] as const;
/**
 * Supplies only the radios, named page0 to page2 and placed at x -34, 0 and 34. The pages
 * themselves are written out one by one below, so another page needs an entry here as well as its
 * own element, and the offset of 1 that centres the radios must be adapted.
 */
const PAGES = [1, 2, 3];

/** Page with a heading, pictures and their explanations. */
const Page = ({ number, children }: { number: number; children: PrefabContent }) => (
  <node size={PAGE}>
    <Title text={`#child.guide.title${number}#`} size={40} y={160} />
    {children}
    <Paper size={[720, 104]} y={-136}>
      <Text text={`#child.guide.text${number}#`} size={21} lineHeight={32} {...ON_PAPER} />
    </Paper>
  </node>
);

/** Guide for governors, on three pages. */
export default (
  <node name="ChildCityPlayGuideUI" size="full">
    <ChildCityPlayGuideUI />
    <Dim />
    <DialogFrame
      name="bg"
      size={[920, 540]}
      title="#6516#"
      close="btnClose"
      onClose="disposeSelf"
      y={-8}
    >
      <node name="pageview" size={PAGE} y={22}>
        <PageView turn="_showArrowByPageView" />
        <node name="view" size="full">
          <Mask />
          <node name="content">
            <Page number={1}>
              {AFFAIRS.map(([picture, name], index) => (
                <node x={-300 + index * 120} y={34}>
                  <Pic path={`${SCENE}affair/${picture}`} size={[112, 100]} />
                  <Text text={name} size={21} outline={4} y={-66} />
                </node>
              ))}
            </Page>
            <Page number={2}>
              {SEASONS.map((season, index) => (
                <Pic
                  path={`${SCENE}season/${season}`}
                  size={[140, 140]}
                  x={-255 + index * 170}
                  y={28}
                />
              ))}
            </Page>
            <Page number={3}>
              <node size={[560, 190]} y={30}>
                <Mask radius={10} />
                <Pic path="ui/scenes/child_dig/ground" size={[960, 540]} x={30} y={90} />
              </node>
            </Page>
          </node>
        </node>
      </node>
      <ArrowButton name="leftBtn" left click="onLeft" x={-424} y={22} />
      <ArrowButton name="rightBtn" click="onRight" x={424} y={22} />
      <node name="pageNum" y={-224}>
        <ToggleGroup />
        {PAGES.map((_, index) => (
          <Radio name={`page${index}`} scale={0.6} x={(index - 1) * 34} />
        ))}
      </node>
      <GoldButton name="knowBtn" text="我知道了" click="disposeSelf" size={[190, 54]} y={-216} />
    </DialogFrame>
  </node>
);
