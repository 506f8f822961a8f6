import type { Notice } from '@/login/channels/ChannelTypes';

/** Notices before the login. */
export const notices: Notice[] = [
  {
    intro: '演武须知',
    title: '<color=#ffe9a8>欢迎来到演武场</color>',
    content: [
      '此地只为切磋武艺而设，服务器重启之后，一切从头再来。',
      '现成的账号，密码都是 <color=#ffe9a8>123456</color>：',
      '<color=#ffe9a8>new</color>　初入乱世的新主公',
      '<color=#ffe9a8>old</color>　功成名就的老主公',
      '<color=#ffe9a8>war</color>　奔赴国战的老主公',
      '<color=#ffe9a8>both</color>　一个账号，两名主公',
      '礼包码：<color=#ffe9a8>sanguo666</color>',
      '注册新账号时，短信验证码会写在服务器的日志里。',
    ].join('<br/>'),
  },
  {
    intro: '开服公告',
    title: '<color=#ffe9a8>双线12区「三分天下」今日开启</color>',
    content: '天下大势，分久必合，合久必分。<br/>新区已开，诸位主公速来逐鹿中原！',
  },
];
