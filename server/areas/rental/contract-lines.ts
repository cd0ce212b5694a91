/*
 * Lists, adds, changes and deletes the lines of a contract, which form a tree of two levels in one
 * table: machines have parent id 0, and products carry the id of their machine. Reading needs a
 * signed-in user, changing also the right to edit contracts. Each change of lines runs inside
 * editDocument for the contract that owns them. Devices hang on product lines, so replacing or
 * deleting a product reaches into the devices too.
 */
import { FuncParam } from '@app/core/entity/func-param';
import { StatusParam } from '@app/core/entity/status-param';
import { prods } from '@server/areas/products/tables';
import { Area, requireRight, signedIn } from '@server/channel/action';
import { Call } from '@server/channel/call';
import { notFound, refuse } from '@server/channel/refusal';
import { listedIds } from '@server/channel/rows';
import { editDocument } from '@server/documents/changes';
import { listLines, readLine } from '@server/documents/lines';
import { Above, Criteria } from '@server/store/store';
import { checkItem } from './agreements';
import { checkInstalled, removeDevices } from './installations';
import { ContractLine, contractLines, contracts, devices } from './tables';

/**
 * A parent id above 0 marks a product, so this criterion keeps machine lines out.
 */
const PRODUCTS = { rentalContractItmIdParId: new Above(0) };

/** The machine lines of contracts, and the products under them. */
export const contractLineActions: Area = {
  ...signedIn({
    getRentalContractItmList: listLines(contracts, contractLines),
    getRentalContractItmProdList: listLines(contracts, contractLines, PRODUCTS),
    getRentalContractItmByAttr: (call) =>
      readLine(call, contracts, contractLines, call.id(contractLines)),
  }),
  ...requireRight([FuncParam.RENTAL_CONTRACT_EDIT], {
    // The contract's id comes from the posted line, and no parent is fixed here.
    createRentalContractItm: (call) =>
      createLine(call, { rentalContractId: call.id(contracts, contractLines.alias) }),
    // Looking the line up as a machine first makes the id of a product end in "not found" here.
    updateRentalContractItm: (call) => updateLine(call, getMachine(call, call.id(contractLines))),
    createRentalContractItmProd,
    updateRentalContractItmProd,
    deleteRentalContractItmList,
  }),
};

function createRentalContractItmProd(call: Call): string {
  // The parent has to be a machine itself, which keeps the tree at two levels. The contract is
  // taken from that machine and overrides what the form posts.
  const rentalContractItmIdParId = call.number('rentalContractItm.rentalContractItmIdParId');
  const { rentalContractId } = getMachine(call, rentalContractItmIdParId);
  return createLine(call, { rentalContractId, rentalContractItmIdParId, ...postedProduct(call) });
}

/** The devices that are installed from it become another product with it. */
function updateRentalContractItmProd(call: Call): string {
  const rentalContractItmId = call.id(contractLines);
  const line = getLine(call, rentalContractItmId, PRODUCTS);
  // An unchanged product skips the catalogue, so its line can still be saved after the product has
  // been taken out of use. Its stored name is then kept against the form's.
  const isSame = call.number('rentalContractItm.prodId') === line.prodId;
  const message = updateLine(
    call,
    line,
    isSame ? { prodName: line.prodName } : postedProduct(call),
  );
  // Read again because the devices and the check below need the values as they were saved, not
  // those from before.
  const updated = getLine(call, rentalContractItmId);
  if (!isSame) {
    const { prodId, prodName, prodRef, prodBrand, prodModel } = updated;
    const product = { prodId, prodName, prodRef, prodBrand, prodModel };
    call.store.update(devices, { rentalContractItmId }, product);
  }
  // Refuses a quantity below what is already installed, for example 1 when two devices stand under
  // the line.
  checkInstalled(call.store, updated);
  return message;
}

/**
 * A machine line takes its products with it, and a product its devices. The last machine stays,
 * since the contract's form can't add another.
 */
function deleteRentalContractItmList(call: Call): string {
  const { store } = call;
  // All lines are looked up before the first one goes, so a machine listed together with its own
  // product doesn't make the product's lookup fail.
  const listed = listedIds(call, contractLines).map((id) => getLine(call, id));
  for (const { rentalContractId, rentalContractItmId: id } of listed) {
    editDocument(call, contracts, rentalContractId, () => {
      const products = store.find(contractLines, {
        rentalContractId,
        rentalContractItmIdParId: id,
      });
      // For a product the search above finds nothing, and the list holds just its own id.
      const rentalContractItmId = [id, ...products.map((line) => line.rentalContractItmId)];
      // Devices go first, while the ids of the lines they belong to are still at hand.
      removeDevices(store, { rentalContractId, rentalContractItmId });
      store.delete(contractLines, { rentalContractItmId });
      // Counted after the deletion. Since products go with their machine, no lines left means no
      // machine left.
      if (!store.count(contractLines, { rentalContractId })) {
        refuse('The last machine cannot be deleted');
      }
    });
  }
  return 'Deleted';
}

/**
 * Fixed values are spread last and win over the form. The check looks at the row that insert
 * returns.
 */
function createLine(
  call: Call,
  fixed: Partial<ContractLine> & { rentalContractId: number },
): string {
  editDocument(call, contracts, fixed.rentalContractId, () =>
    checkItem(call.store.insert(contractLines, { ...call.record(contractLines), ...fixed })),
  );
  return 'Save successfully';
}

function updateLine(call: Call, stored: ContractLine, fixed?: Partial<ContractLine>): string {
  // Later parts win: the stored line fills what the form leaves out, and fixed values override
  // both.
  const line = { ...stored, ...call.record(contractLines), ...fixed };
  editDocument(call, contracts, line.rentalContractId, () => {
    checkItem(line);
    call.store.update(contractLines, line.rentalContractItmId, line);
  });
  return 'Save successfully';
}

/** The name and the reference are the catalogue's, whatever the form says. */
function postedProduct(call: Call) {
  // Only an active product is accepted; an unknown or inactive one counts as none selected.
  const prodId = call.number('rentalContractItm.prodId');
  const { name: prodName, text1: prodRef } =
    call.store.first(prods, { prodId, stat: StatusParam.COMMON_ACTIVE }) ??
    refuse('Please select a product');
  return { prodId, prodName, prodRef };
}

function getMachine(call: Call, id: number): ContractLine {
  return getLine(call, id, { rentalContractItmIdParId: 0 });
}

/**
 * The extra criteria decide which kind of line is accepted; without them either kind is found.
 */
function getLine({ store }: Call, id: number, fixed?: Criteria<ContractLine>): ContractLine {
  return (
    store.first(contractLines, { rentalContractItmId: id, ...fixed }) ?? notFound(contractLines)
  );
}
