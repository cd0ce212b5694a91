export class BankBranch {
  bankBranchId?: number;
  bankId?: number;
  name?: string;
  stat?: number;
}
