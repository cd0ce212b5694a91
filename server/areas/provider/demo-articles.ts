/**
 * Keeps help texts for the app's users in two lists, one of guides and one of questions with
 * answers. Each entry has an English and a Chinese version, and the type demands both, so an entry
 * without one doesn't compile. A version is a pair with the title first and the HTML second. Both
 * are strings, so the compiler can't notice when they are swapped. The two versions tell the same
 * thing, so a change to one needs the same change in the other.
 */
type Article = Record<'en' | 'zh', [title: string, html: string]>;

/**
 * The guides lead from finding the screens, through products and stock, to a first sale and the
 * choice of modules. Bold words are names that users look for on the screens, so each version has
 * to use the wording of its own language: "Manual add" is 手动增加 in Chinese. Numbered lists hold
 * steps whose order matters. The cost of a product, for one, comes before its quantity, because
 * stock that is added is valued at that cost. Titles are written as plain text, with a bare & in
 * the last guide, while the bodies are HTML, in which the line breaks and indents of the template
 * strings show as single spaces.
 */
export const HELP: Article[] = [
  {
    en: [
      'Finding your way around',
      `<ul>
        <li><b>Business</b> has a tile for each part of your work. The plus starts a new document.</li>
        <li><b>Message</b> shows what waits for you: approvals and things to do.</li>
        <li><b>Setting</b> has the language, the staff, the products and the rest of the setup.</li>
      </ul>
      <p>Swipe a row of a list to the left to see what can be done with it.</p>`,
    ],
    zh: [
      '认识各个页面',
      `<ul>
        <li><b>业务</b>列出各项工作的入口，点加号可新建单据。</li>
        <li><b>消息</b>显示等您处理的审批和待办。</li>
        <li><b>设置</b>里有语言、员工、产品和其他各项设置。</li>
      </ul>
      <p>在列表中向左滑动一行，可以看到对它的操作。</p>`,
    ],
  },
  {
    en: [
      'Your products and their stock',
      `<ol>
        <li>On <b>Setting</b>, open <b>Product Setup</b> and tap the plus. Enter what the product costs you,
          and switch <b>Inventory</b> off if it is a service or needs no stock.</li>
        <li>On <b>Business</b>, open <b>Warehouse Invt.</b>, or <b>Inventory</b> if your company has no
          warehouses, and tap the product.</li>
        <li>Tap <b>Actions</b> and <b>Manual add</b>, and enter how much of it you have.</li>
      </ol>
      <p>The stock with which you begin counts as your capital, not as profit. If its cost was missing or wrong,
        correct the product, take the stock out with <b>Manual decrease</b> and add it again, before you
        buy or sell any of it.</p>`,
    ],
    zh: [
      '录入产品和现有库存',
      `<ol>
        <li>在<b>设置</b>中打开<b>产品设置</b>，点加号。填写产品成本；服务或无需备货的产品，请关闭<b>库存</b>。</li>
        <li>在<b>业务</b>页打开<b>仓库库存</b>（公司没有仓库时打开<b>库存</b>），点选产品。</li>
        <li>点<b>操作</b>和<b>手动增加</b>，填写现有数量。</li>
      </ol>
      <p>期初库存计入您的资本，不算利润。如漏填或填错成本，请在该产品发生采购或销售之前更正成本，用<b>手动减少</b>取出库存，再重新增加。</p>`,
    ],
  },
  {
    en: [
      'From a sale to its payment',
      `<ol>
        <li>On <b>Business</b>, tap the plus and choose <b>Sale</b>.</li>
        <li>Choose the customer, add the goods with <b>Add Item</b>, and tap <b>Submit</b>.</li>
        <li>Open the order under <b>Sales</b>. Once it is approved, if your company asks for that,
          deliver and invoice it from there.</li>
        <li>When the customer pays, open the invoice and enter the amount. Part of it will do.</li>
      </ol>
      <p>Your stock and your books follow by themselves.</p>`,
    ],
    zh: [
      '从销售到收款',
      `<ol>
        <li>在<b>业务</b>页点加号，选择<b>销售单</b>。</li>
        <li>选择客户，用<b>添加明细</b>加入商品，然后点<b>提交</b>。</li>
        <li>在<b>销售</b>中打开订单。如公司要求审批，批准后即可在此发货和开票。</li>
        <li>客户付款后，打开发票并填写金额，也可以只收一部分。</li>
      </ol>
      <p>库存和账目会自动更新。</p>`,
    ],
  },
  {
    en: [
      'Opening & closing modules',
      `<p>Under <b>Setting</b>, <b>Module Setup</b> has a switch for each part of the system that a
        company can do without, such as payroll or rental.</p>
      <p>A closed module is closed for all your staff. Its records are kept, and are there again when
        you open it.</p>
      <p>If you close <b>Attendances</b>, also switch off <b>Has Attendance</b> in the <b>Job Info.</b> of
        your staff. Otherwise each planned day is taken off their pay.</p>
      <p>If you open <b>Order and Payment Approvals</b>, also choose the <b>Approvers</b> of each staff member
        under <b>Staff Setup</b>. Without one, what they enter counts as approved at once.</p>`,
    ],
    zh: [
      '开启和关闭模块',
      `<p>在<b>设置</b>的<b>模块设置</b>中，工资、租赁等可选功能各有一个开关。</p>
      <p>模块关闭后，全体员工都不能再使用。已有记录会保留，重新开启后即可继续查看。</p>
      <p>关闭<b>考勤</b>时，还须在员工的<b>工作信息</b>中关闭<b>记录考勤</b>，否则每个排班日都会扣工资。</p>
      <p>开启<b>订单与收付款审批</b>后，还须在<b>员工设置</b>中为每位员工选择<b>审批人</b>。没有审批人的员工，其单据会直接视为已批准。</p>`,
    ],
  },
];

/**
 * Each title is a question in the user's words, and its body starts with the answer. The answers
 * state rules that other areas enforce, such as when an order can be cancelled or who can get a
 * payroll, so a change of such a rule needs a change here too. Several tell of an order that must
 * be kept: the last payroll comes before the staff member is disabled, and a shift past midnight
 * is entered when it begins. The expense type "Wages and claims paid" stands in quotes and not in
 * bold, as it is an entry to choose from a list and not the name of a screen or button.
 */
export const QUESTIONS: Article[] = [
  {
    en: [
      'Why is a tile missing from my menu?',
      `<p>Either your role lacks the right to it, or your company has closed its module. An
        administrator changes your role under <b>Staff Setup</b>. Sign in again afterwards.</p>`,
    ],
    zh: [
      '为什么菜单里少了某项功能？',
      `<p>可能是您的角色没有该权限，或公司关闭了该模块。管理员可在<b>员工设置</b>中更改您的角色，之后请重新登录。</p>`,
    ],
  },
  {
    en: [
      "Why can't I cancel an order?",
      `<p>An order can be cancelled only while none of its goods have moved, and it has neither an
        invoice nor a payment.</p>`,
    ],
    zh: ['为什么不能取消订单？', `<p>只有尚未收发货、也没有发票和收付款的订单才能取消。</p>`],
  },
  {
    en: [
      'How do I correct a delivered order?',
      `<p>The order stays as it is. Put the goods that come back into stock with <b>Manual add</b>, and book
        the money that you give back with a <b>Journal</b>.</p>`,
    ],
    zh: [
      '如何更正已发货的订单？',
      `<p>订单保持不变。用<b>手动增加</b>把退回的商品放回库存，再用<b>记账凭证</b>记录退还的款项。</p>`,
    ],
  },
  {
    en: [
      'How do I enter that wages or claims were paid?',
      `<p>Enter an <b>Other Expense</b> with the <b>Expense Type</b> "Wages and claims paid". Wages
        and claims became a cost when they were approved, and any other type would count them again.</p>
      <p>A payroll includes the approved claims of its staff member, so don't pay these apart.</p>`,
    ],
    zh: [
      '工资或报销已支付，如何录入？',
      `<p>新建<b>其他支出</b>，<b>费用类型</b>选“支付工资和报销”。批准时已计入费用，选其他类型会重复计算。</p>
      <p>工资单已包含该员工获批的报销，无需另行支付。</p>`,
    ],
  },
  {
    en: [
      'How do I enter a shift that ends after midnight?',
      `<p>It can be neither planned nor clocked out. Enter an <b>Attendance</b> when it begins, and leave its end
        time equal to the start time. Whoever approves it types the work day and the hours.</p>`,
    ],
    zh: [
      '跨过午夜的班次如何录入？',
      `<p>这种班次无法排班，也无法打卡下班。请在上班时新建<b>考勤</b>，结束时间与开始时间保持相同，由审批人填写工作天数和工作时长。</p>`,
    ],
  },
  {
    en: [
      'How do I pay somebody who leaves?',
      `<p>Make their last payroll before you disable them under <b>Staff Setup</b>: a payroll is only for
        enabled staff. If it is too late for that, enable them again until it is made.</p>`,
    ],
    zh: [
      '员工离职时如何发工资？',
      `<p>请先做好最后一张工资单，再在<b>员工设置</b>中停用该员工，因为只能为启用的员工做工资单。如已停用，请重新启用，做好后再停用。</p>`,
    ],
  },
  {
    en: [
      'Does "Clear Cache" delete my records?',
      `<p>No. They are on the server. The phone only forgets the lists that it has kept for its forms,
        and the account with which you last signed in.</p>`,
    ],
    zh: [
      '“清除缓存”会删除我的记录吗？',
      `<p>不会，记录保存在服务器上。手机只会清除为表单保存的选项列表和上次登录的账号。</p>`,
    ],
  },
];
