import {
  BANK,
  CAPITAL,
  DEPOSITS,
  LOANS,
  TAX,
  INCOME_TAX,
  SALES,
  FIXED_ASSETS,
  STOCK_DIFFERENCES,
  COST,
  WAGES_PAID,
  Articles,
} from './article';

export const en: Articles = {
  around: [
    'Finding your way around',
    `<ul>
      <li><b>Business</b> has a tile for each part of your work. The plus starts a new document.</li>
      <li><b>Message</b> shows what waits for you: approvals and things to do.</li>
      <li><b>Setting</b> has the language, the staff, the products and the rest of the setup.</li>
    </ul>
    <p>Swipe a row of a list to the left to see what can be done with it.</p>`,
  ],
  products: [
    'Your products and their stock',
    `<ol>
      <li>On <b>Setting</b>, open <b>Product Setup</b> and tap the plus. Enter <b>Sales Price</b> and
        <b>Cost</b> without tax, which is added when you sell or buy. Switch <b>Inventory</b> off if it is a
        service or needs no stock.</li>
      <li>On <b>Business</b>, open <b>Warehouse Invt.</b>, or <b>Inventory</b> if your company has no
        warehouses, and tap the product.</li>
      <li>Tap <b>•••</b> and <b>Manual add</b>. Enter how much of it you have, and as <b>Ref.</b> any text,
        such as "Opening stock".</li>
    </ol>
    <p>Do this in the first month after your company's registration: then the stock counts as your capital,
      and not as profit.</p>
    <p>If the cost was missing or wrong, correct the product, take the stock out with <b>Manual decrease</b>
      and add it again, before you buy or sell any of it.</p>`,
  ],
  sale: [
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
  modules: [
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
  missingTile: [
    'Why is a tile missing from my menu?',
    `<p>Either your role lacks the right to it, or your company has closed its module. An
      administrator changes your role under <b>Staff Setup</b>. Sign in again afterwards.</p>`,
  ],
  cancelOrder: [
    "Why can't I cancel an order?",
    `<p>An order can be cancelled only while none of its goods have moved, and it has neither an
      invoice nor a payment.</p>`,
  ],
  correctOrder: [
    'How do I correct a delivered order?',
    `<p>The order stays as it is. Put the goods that come back into stock with <b>Manual add</b>, and book
      the money that you give back with a <b>Journal</b>: <b>Debit</b> "${SALES}", and "${TAX}" for its tax,
      <b>Credit</b> "${BANK}".</p>`,
  ],
  journals: [
    'What is a journal for?',
    `<p>A <b>Journal</b> is for what has no form of its own. Add two lines with the same amount and tap
      <b>Done</b>. Then swipe it to the left in its list and tap <b>Approve</b>, or it doesn't count.</p>
    <ul>
      <li>The money that you begin with: <b>Debit</b> "${BANK}", <b>Credit</b> "${CAPITAL}".</li>
      <li>A loan that you get: <b>Debit</b> "${BANK}", <b>Credit</b> "${LOANS}".</li>
      <li>A customer's deposit: <b>Debit</b> "${BANK}", <b>Credit</b> "${DEPOSITS}".</li>
      <li>Tax on your sales: <b>Debit</b> "${TAX}", <b>Credit</b> "${BANK}".</li>
      <li>Tax on your profit: <b>Debit</b> "${INCOME_TAX}", <b>Credit</b> "${BANK}".</li>
      <li>A rented machine that comes back, once you have put it into stock with <b>Manual add</b>:
        <b>Debit</b> "${STOCK_DIFFERENCES}", <b>Credit</b> "${FIXED_ASSETS}".</li>
    </ul>
    <p>When you pay a loan or a deposit back, exchange the two accounts. If a customer's deposit is part of an
      invoice, enter that as paid in full, and then exchange them too.</p>`,
  ],
  unpaidAsset: [
    "How do I enter an asset that I haven't paid from the bank?",
    `<p>Enter it as an <b>Asset</b>, which takes its price from "${BANK}". Then put the price back with a
      <b>Journal</b> of the <b>Purchase Date</b>, and approve it: <b>Debit</b> "${BANK}", and <b>Credit</b></p>
    <ul>
      <li>"${CAPITAL}" if you had it before,</li>
      <li>"${COST}" if it came on an invoice for a product without <b>Inventory</b>.</li>
    </ul>`,
  ],
  payWages: [
    'How do I enter that wages or claims were paid?',
    `<p>Enter an <b>Other Expense</b> with the <b>Expense Type</b> "${WAGES_PAID}". Wages
      and claims became a cost when they were approved, and any other type would count them again.</p>
    <p>A payroll includes the approved claims of its staff member, so don't pay these apart.</p>`,
  ],
  nightShift: [
    'How do I enter a shift that ends after midnight?',
    `<p>It can be neither planned nor clocked out. Enter an <b>Attendance</b> when it begins, and leave its end
      time equal to the start time. Whoever approves it types the work day and the hours.</p>`,
  ],
  leaver: [
    'How do I pay somebody who leaves?',
    `<p>Make their last payroll before you disable them under <b>Staff Setup</b>: a payroll is only for
      enabled staff. If it is too late for that, enable them again until it is made.</p>
    <p>If it still has the salary of the whole month, deduct the days after they left.</p>`,
  ],
  clearCache: [
    'Does "Clear Cache" delete my records?',
    `<p>No. They are on the server. The phone only forgets the lists that it has kept for its forms,
      and the account with which you last signed in.</p>`,
  ],
};
