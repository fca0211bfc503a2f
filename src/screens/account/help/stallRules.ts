/** Numbers as the articles count: "第三十八条". */
const DIGITS = ['', '一', '二', '三', '四', '五', '六', '七', '八', '九'];

const toChineseNumber = (value: number): string => {
  const tens = Math.floor(value / 10);
  return `${tens > 1 ? DIGITS[tens] : ''}${tens > 0 ? '十' : ''}${DIGITS[value % 10]}`;
};

interface Section {
  title?: string;
  articles: readonly string[];
}

interface Chapter {
  title: string;
  sections: readonly Section[];
}

const chapters: readonly Chapter[] = [
  {
    title: '概述',
    sections: [
      {
        articles: [
          '为维护Tavo网的经营秩序，保障档口、分销商和消费者的合法权益，根据国家有关法律法规，制定本规则。',
          '档口在Tavo网发布商品、接受订单和使用各项服务，适用本规则。',
          '本规则未作规定的，按照Tavo网的其他规则和协议处理；法律法规另有规定的，从其规定。',
          'Tavo网可以根据经营需要修改本规则，并在平台公布。档口在修改生效后继续使用服务的，视为接受修改后的规则。',
        ],
      },
    ],
  },
  {
    title: '定义',
    sections: [
      {
        articles: [
          '档口：在批发市场内有固定经营场所，经Tavo网审核后入驻的服装及相关商品的供货方。',
          '分销商：通过Tavo网选货、上传和下单的网店店主、直播商家和实体店主。',
          '代发团队：受分销商委托，到档口拿货、质检、打包和发货的服务方。',
          '违规：档口违反本规则及Tavo网其他规则的行为。',
        ],
      },
    ],
  },
  {
    title: '交易',
    sections: [
      {
        title: '商品发布',
        articles: [
          '档口发布的商品应当有现货或者明确的交货时间，图片、颜色、尺码、材质和价格应当与实物一致。',
          '商品图片应当为档口自行拍摄，或者已经取得权利人的授权。',
          '商品的批发价应当为向分销商实际供货的价格，不得发布虚假低价。',
          '商品停产、断货或者涨价的，档口应当及时下架或者更新。',
          '同一商品不得重复发布。',
        ],
      },
      {
        title: '供货与售后',
        articles: [
          '代发团队按照订单到档口拿货时，档口应当按照平台展示的价格供货。',
          '档口承诺发货时间的，应当在承诺的时间内备齐商品；不能按时备齐的，应当及时说明预计到货时间。',
          '商品有错款、错色、错码或者明显质量问题的，档口应当予以退换。',
          '档口标注“包换款”“退现金”等服务的，应当按照标注的内容履行。',
          '档口与分销商发生争议的，可以请Tavo网协调，双方应当如实提供凭证。',
        ],
      },
    ],
  },
  {
    title: '市场管理',
    sections: [
      {
        title: '入驻与资料',
        articles: [
          '申请入驻的档口应当提供真实的市场、楼层、档口号、联系人和联系电话。',
          '档口资料发生变化的，应当在三个工作日内更新。',
          '档口迁址、转让或者停止经营的，应当及时告知Tavo网；转让后的档口应当重新申请入驻。',
          '一个档口只能由一个账号管理，档口应当妥善保管账号和密码。',
        ],
      },
      {
        title: '展示与服务标识',
        articles: [
          'Tavo网根据档口的经营情况展示等级、年限和服务标识。',
          '档口不得以虚假交易、虚假关注等方式提高排名或者等级。',
          '不再符合标识条件的，Tavo网可以取消相应的标识。',
        ],
      },
    ],
  },
  {
    title: '一般违规行为及处理',
    sections: [
      {
        title: '信息类违规',
        articles: [
          '发布的商品信息与实物明显不符的，Tavo网可以下架该商品，并要求档口更正。',
          '盗用他人图片的，经权利人投诉核实后，Tavo网删除相关商品，并予以警告。',
          '在图片、标题或者描述中发布与商品无关的广告、联系方式的，Tavo网可以屏蔽相关内容。',
        ],
      },
      {
        title: '交易类违规',
        articles: [
          '无正当理由拒绝供货，或者高于展示价格供货的，予以警告；多次发生的，暂停展示档口。',
          '虚假标注库存或者发货时间的，Tavo网可以取消相应的服务标识。',
          '拒不履行退换承诺的，档口应当赔偿由此造成的损失，Tavo网可以暂停展示档口。',
        ],
      },
      {
        title: '侵权与违法',
        articles: [
          '发布侵犯他人商标权、著作权、专利权的商品的，Tavo网删除相关商品，并暂停展示档口；情节严重的，终止服务。',
          '发布国家禁止销售的商品的，Tavo网立即终止服务，并依法向有关部门报告。',
        ],
      },
      {
        title: '处理与申诉',
        articles: [
          '违规处理包括警告、下架商品、屏蔽内容、取消标识、暂停展示和终止服务。',
          '同一档口在三十日内再次违规的，从重处理。',
          '档口对处理有异议的，可以在收到通知后七日内提交凭证申诉。',
          'Tavo网在收到申诉后七个工作日内答复；申诉成立的，撤销处理并恢复展示。',
          '本规则由Tavo网负责解释。',
        ],
      },
    ],
  },
];

const NOTICE = 'Tavo网禁止发布侵犯他人知识产权的商品，请您在发布商品前确认商品来源合法、已取得品牌或图片权利人的授权。';

const rules = (): string[] => {
  let count = 0;
  return chapters.flatMap(({ title, sections }, chapter) => [
    `第${toChineseNumber(chapter + 1)}章 ${title}`,
    ...sections.flatMap((section, index) => [
      ...(section.title ? [`第${toChineseNumber(index + 1)}节 ${section.title}`] : []),
      ...section.articles.map((article) => `第${toChineseNumber((count += 1))}条 ${article}`),
    ]),
  ]);
};

/** What stalls agree to. A stand-in: the operator's own document belongs here, with its dates. */
export const stallRules: readonly string[] = [
  NOTICE,
  '\n\n\n',
  ['Tavo网档口通用规则', '本规则适用于在Tavo网入驻的全部档口。', ...rules()].join('\n'),
  '\n\n',
  '本规则于2018年7月1日发布，自2018年7月8日起生效。',
];
