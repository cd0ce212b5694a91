/*
 * Holds the English wording of the help articles and of the questions and answers, as a title and
 * a piece of HTML under each key. The type Articles makes the compiler reject a missing or a
 * misspelt key. The order of the lists comes from HELP and QUESTIONS, not from the order of the
 * entries here. Names in braces have no dollar sign, so the template strings keep them as plain
 * text, to be replaced when an article is shown. Some articles build on others: the one on the
 * counter sends its reader to correctOrder and cashOrBank, so these must go on covering what it
 * promises.
 */
import { Articles } from './article';

/**
 * The figures and accounts follow from how the system books, so check both when that changes.
 * Prices are entered before tax, hence the four decimals: 8.1651 × 1.09 is 8.89996, which rounds
 * to 8.90, while 8.17 × 1.09 gives 8.91. In correctOrder, payment and journal cancel out in the
 * bank. Say 10.90 of an unpaid invoice of 109.00 comes back, at 9% tax: the payment adds 10.90 to
 * the bank and the journal takes it off again, which leaves 98.10 open, sales lower by 10.00 and
 * tax by 0.90.
 */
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
        <b>Cost</b> without tax, and choose a <b>Tax</b> for each, or you sell and buy without any. Switch
        <b>Inventory</b> off if it is a service or needs no stock.</li>
      <li>On <b>Business</b>, open <b>Warehouse Invt.</b>, or <b>Inventory</b> if your company has no
        warehouses, and tap the product.</li>
      <li>Tap <b>•••</b> and <b>Manual add</b>. Enter how much of it you have, and as <b>Ref.</b> any text,
        such as "Opening stock". Enter the goods' own <b>Batch Number</b> or any new one, and an
        <b>Expired Date</b> only if they have one.</li>
    </ol>
    <p>Do this in the first month after your company's registration, and before you buy or sell the product.
      Otherwise the stock counts as profit, under "{STOCK_DIFFERENCES}". A <b>Journal</b> for its value
      corrects that, once approved: <b>Debit</b> "{STOCK_DIFFERENCES}", <b>Credit</b> "{SHARE_CAPITAL}".</p>
    <p>If the cost was missing or wrong, correct the product, take the stock out with <b>Manual decrease</b>
      and add it again, before you buy or sell any of it.</p>
    <p>To sell at 8.90 with 9% of tax, enter 8.1651: that is 8.90 ÷ 1.09, with four decimals.</p>`,
  ],
  opening: [
    'Money and debts from before you started',
    `<p>Add a <b>Journal</b> for each, with two lines of the same amount. Then swipe it to the left in its
      list and tap <b>Approve</b>.</p>
    <ul>
      <li>Your money: <b>Debit</b> "{BANK}", <b>Credit</b> "{SHARE_CAPITAL}".</li>
      <li>What a customer owes you: enter and invoice it as a <b>Sale</b> of a product without
        <b>Inventory</b> and <b>Tax</b>. Then take it out of your income with a journal of the same day:
        <b>Debit</b> "{SALES_OF_GOODS}", <b>Credit</b> "{SHARE_CAPITAL}".</li>
      <li>What you owe a supplier: enter and invoice it as a <b>Purchase</b> of such a product, and then
        <b>Debit</b> "{SHARE_CAPITAL}", <b>Credit</b> "{COST_OF_GOODS}".</li>
      <li>Tax on your sales that you still owe: <b>Debit</b> "{SHARE_CAPITAL}", <b>Credit</b>
        "{TAX_PAYABLE}".</li>
      <li>A loan that you still owe: <b>Debit</b> "{SHARE_CAPITAL}", <b>Credit</b> "{LOANS}".</li>
    </ul>`,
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
  counter: [
    'Selling at the counter',
    `<ol>
      <li>On <b>Business</b>, open <b>POS</b> and tap <b>New Order</b>. Enter what is ordered with
        <b>Add Item</b>.</li>
      <li>If the guest pays later, tap <b>Hold</b>. Before that, the kitchen doesn't hear of the order. You find
        it again under <b>Hold Order</b>.</li>
      <li>To take the money, tap <b>Cash</b>, or <b>Payment</b> for a card or a code.</li>
    </ol>
    <p>To split a bill, delete some dishes from the order and enter them as a new one. Once that is paid, the
      kitchen gets them again. If they have been served already, delete them under <b>Kitchen Jobs</b>.</p>
    <p>A paid order can't be changed, and has no invoice. <b>Questions & Answers</b> tells how to correct a
      delivered order and a wrong <b>Pay Mode</b>.</p>
    <p>If you have several warehouses, choose <b>Common</b> as the <b>Type</b> of the counter's under
      <b>Warehouse Setup</b>. Then its goods are sold first.</p>`,
  ],
  rental: [
    'Changing and billing a rental contract',
    `<p>Open the contract, tap <b>•••</b> and <b>Edit</b>. Change it and tap <b>Submit</b>.</p>
    <ul>
      <li>To renew it, enter a new <b>End Date</b>. Make no new quotation, or the same machines are delivered
        again.</li>
      <li>To exchange a machine, add the new one with <b>Config Product</b>, and then under
        <b>Equipment installation details</b> too. Only when that has left, take out the old one, which stands
        above it.</li>
      <li>To take a machine back, wait until all deliveries of the contract have left. Then delete it under
        <b>Equipment installation details</b>, and lower its <b>Qty.</b> under <b>Service Content</b> or
        delete it there.</li>
    </ul>
    <p>Put what comes back into stock with <b>Manual add</b>. Enter the goods' own <b>Batch Number</b> or any
      new one, and no <b>Expired Date</b>. Then add and approve a <b>Journal</b> for their value: <b>Debit</b>
      "{STOCK_DIFFERENCES}", <b>Credit</b> "{FIXED_ASSETS}".</p>
    <p>The rent isn't billed by itself. Make a product without <b>Inventory</b> for it. Add that to the service
      order before <b>Close Order</b>, or to a <b>Sale</b>, and invoice it.</p>`,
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
    `<p>The order stays as it is, and is invoiced in full. Work out by how much the invoice is too high, tax
      included:</p>
    <ol>
      <li>If it isn't paid in full yet, enter this amount as a payment of it, or what is open if that is
        less.</li>
      <li>Add a <b>Journal</b> for this amount in full. Then swipe it to the left in its list and tap
        <b>Approve</b>.</li>
    </ol>
    <p>If cash is given back, choose "{CASH}" both times, else "{BANK}".</p>
    <ul>
      <li>You take goods back from a customer: put them into stock with <b>Manual add</b>. Enter their own
        <b>Batch Number</b> or any new one, and an <b>Expired Date</b> only if they have one. <b>Debit</b>
        "{SALES_OF_GOODS}", and "{TAX_PAYABLE}" for its tax, <b>Credit</b> "{BANK}".</li>
      <li>You give goods back to a supplier: take them out of stock with <b>Manual decrease</b>. <b>Debit</b>
        "{BANK}", <b>Credit</b> "{STOCK_DIFFERENCES}", and "{TAX_PAYABLE}" for its tax.</li>
      <li>The price was too high: the same accounts, for the difference. If it was too low, add only the
        journal once the difference is paid, with <b>Debit</b> and <b>Credit</b> exchanged.</li>
    </ul>
    <p>If the supplier's bill no longer has the goods, invoice only the rest. Take the goods out of stock, and
      add nothing but this journal for their price without tax: <b>Debit</b> "{GOODS_NOT_BILLED}",
      <b>Credit</b> "{STOCK_DIFFERENCES}".</p>`,
  ],
  journals: [
    'What is a journal for?',
    `<p>A <b>Journal</b> is for what has no form of its own. Add two lines with the same amount and tap
      <b>Done</b>. Then swipe it to the left in its list and tap <b>Approve</b>, or it doesn't count.</p>
    <ul>
      <li>A loan that you get: <b>Debit</b> "{BANK}", <b>Credit</b> "{LOANS}".</li>
      <li>A customer's deposit: <b>Debit</b> "{BANK}", <b>Credit</b> "{DEPOSITS}".</li>
      <li>Tax on your sales: <b>Debit</b> "{TAX_PAYABLE}", <b>Credit</b> "{BANK}".</li>
      <li>Tax on your profit: <b>Debit</b> "{INCOME_TAX}", <b>Credit</b> "{BANK}".</li>
    </ul>
    <p>When you pay a loan or a deposit back, exchange the two accounts. If a customer's deposit goes
      towards an invoice, enter it there as a payment, and then exchange them too.</p>`,
  ],
  cashOrBank: [
    'Why are cash and bank wrong in my books?',
    `<p>An <b>Other Expense</b> always comes off "{BANK}". If you paid it from the till, add a
      <b>Bank Transfer</b> from "{CASH}" to "{BANK}". Then swipe it to the left in its list and tap
      <b>Approve</b>.</p>
    <p>Do the same, or the reverse, if a counter order was paid with the wrong <b>Pay Mode</b>.</p>`,
  ],
  tax: [
    'How much tax do I owe?',
    `<p>On <b>Report</b>, <b>Balance Sheet</b> shows as "{TAX_PAYABLE}" what you owe today. It shows no
      earlier day, so write the amount down on the last evening of each month.</p>
    <p>Other reports give the tax of an earlier month, but not that of counter sales, nor of the journals for
      corrected orders:</p>
    <ul>
      <li>on sales: <b>Sales by Customer Summary</b> less <b>Sales by Product Summary</b>,</li>
      <li>on purchases: <b>Purchases by Supplier Summary</b> less <b>Purchases by Product Summary</b>.</li>
    </ul>
    <p>An <b>Other Expense</b> has no tax. If a bill for rent or telephone has some, enter a <b>Purchase</b>
      of a product without <b>Inventory</b>, but with its <b>Tax</b> and <b>Expense Account</b>. Invoice it,
      and enter your payment there.</p>`,
  ],
  asset: [
    'How do I enter an asset?',
    `<p>Enter it as an <b>Asset</b>, with its price before tax. This is taken from "{BANK}": that is all if you
      paid from there, and the bill shows no tax.</p>
    <p>If not, put the price back with a <b>Journal</b> of the <b>Purchase Date</b>, and approve it:
      <b>Debit</b> "{BANK}", and <b>Credit</b></p>
    <ul>
      <li>"{SHARE_CAPITAL}" if you had the asset before you started,</li>
      <li>"{COST_OF_GOODS}" for any other. Then also enter its bill as a <b>Purchase</b> of a product without
        <b>Inventory</b>, but with its <b>Tax</b>. Invoice it with the asset's <b>Purchase Date</b>,
        and enter your payment there.</li>
    </ul>`,
  ],
  payWages: [
    'How do I enter what I pay for my staff?',
    `<p>Enter an <b>Other Expense</b>. Its <b>Expense Type</b> is</p>
    <ul>
      <li>"{type WAGES_PAYABLE}" for approved payrolls and claims. They are a cost already, and any other type
        would count them again.</li>
      <li>"{type WAGES}" for all else: wages without a payroll, and insurance, funds and tax.</li>
    </ul>
    <p>If <b>Business</b> has <b>Funds</b>, what is approved there as <b>Paid By Employer</b> is a cost
      already too: choose "{type WAGES_PAYABLE}" for it.</p>
    <p>A payroll needs a deduction for what you withhold from it for insurance, funds and tax. It includes the
      approved claims of its staff member, so don't pay these apart.</p>`,
  ],
  nightShift: [
    'How do I enter a shift that ends after midnight?',
    `<p>It can be neither planned nor clocked out. Enter an <b>Attendance</b> when it begins, and leave its end
      time equal to the start time. Whoever approves it types the work day and the hours.</p>`,
  ],
  leaver: [
    'How do I pay somebody who leaves or gets a raise?',
    `<p>Outside China there are no payrolls to make: just enter what you pay as an <b>Other Expense</b>
      of the type "{type WAGES}".</p>
    <p>In China, make their last payroll before you disable them under <b>Staff Setup</b>: a payroll is only
      for enabled staff. If it is too late for that, enable them again until it is made.</p>
    <p>If it still has the salary of the whole month, deduct the days after they left.</p>
    <p>Enter a raise only when last month's payroll is approved, since a payroll takes the present salary.</p>`,
  ],
  newPassword: [
    'How does a colleague get a new password?',
    `<p>They tap <b>Forget Password?</b> when they sign in. The password goes to their <b>Email</b>: if they
      have none, an administrator enters one under <b>Staff Setup</b> first.</p>`,
  ],
  clearCache: [
    'Does "Clear Cache" delete my records?',
    `<p>No. They are on the server. The phone only forgets the lists that it has kept for its forms,
      and the account with which you last signed in.</p>`,
  ],
};
