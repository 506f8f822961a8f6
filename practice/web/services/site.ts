/*
 * Fills one plain layout with fixed texts. The privacy page is built once and answers two paths,
 * so a change to its text shows on both.
 */
import { webService } from '../service';

const layOut = (title: string, content: string) => `<!doctype html>
<html lang="zh-CN">
<meta charset="utf-8">
<meta name="viewport" content="width=device-width">
<title>${title}</title>
<h1>${title}</h1>
<p>${content}</p>
</html>`;

/** The pages of the game's site to which the client leads. */
export default webService(({ show }) => {
  const privacy = layOut('隐私政策', '演武服务器只在内存中保存您的账号，重启后即全部清除。');
  show('/about/privacy_policy.html', () => privacy);
  show('/about/hwysbh.html', () => privacy);
  show('/about/regxy.html', () => layOut('用户协议', '演武服务器仅供试玩，请文明切磋。'));
});
