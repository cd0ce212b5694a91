/**
 * What each version of the server does to the rows that former ones have stored, as SQL. A start runs
 * the steps that its data file has not seen. ARCHITECTURE.md says which changes need one.
 */
export const conversions: string[] = [
  // A product's icon was a private upload of whoever chose it, and could be any text.
  `UPDATE Prod SET img = '' WHERE img <> '' AND NOT EXISTS (
    SELECT 1 FROM StoredFile file WHERE file.fileId = CAST(substr(img, 22) AS INTEGER)
      AND file.tenant = Prod.tenant AND file.documentTable = '' AND file.type LIKE 'image/%'
      AND img = 'file/image.action?id=' || file.fileId);
  UPDATE Prod SET thumbImg = img;
  UPDATE StoredFile SET privateTo = 0 WHERE privateTo <> 0 AND fileId IN (
    SELECT CAST(substr(img, 22) AS INTEGER) FROM Prod WHERE img <> '');`,
  // Paying wages and claims was booked as their cost, a second time. There is a type for it now, and the
  // one for what staff spend without a claim was named as if it were that.
  `INSERT INTO PayItm (tenant, name, descri, catgyType, fundType, stmtId, stat)
    SELECT account.tenant, iif(loc = 'CN', '支付工资和报销', 'Wages and claims paid'),
      iif(loc = 'CN', '无发票的支出', 'Spent without an invoice'), 11, 3, stmtId, 20
    FROM Stmt account JOIN StoredProfile profile ON profile.tenant = account.tenant
    WHERE code = '2200';
  UPDATE PayItm SET name = 'Expenses without a claim'
    WHERE name = 'Expense claims' AND descri = 'Paid back with the salary';
  UPDATE PayItm SET name = '未报销的费用' WHERE name = '费用报销' AND descri = '随工资报销';`,
  // A request for leave made no entitlement by its type: those that wait get one for each of their years,
  // less the paid leave that was approved without one.
  `INSERT INTO LeveRecord (tenant, staffId, type, days, daysUse, startDate, endDate, leveId, stat)
  SELECT tenant, staffId, type, CAST(val3 AS REAL), (
      SELECT coalesce(sum(paid), 0) FROM Leve taken JOIN LeaveDay day
        ON day.tenant = taken.tenant AND day.staffId = taken.staffId
        AND bizDate BETWEEN taken.startDate AND taken.endDate
      WHERE taken.tenant = request.tenant AND taken.staffId = request.staffId
        AND taken.type = request.type AND taken.stat = 20 AND substr(bizDate, 1, 4) = year),
    year || '-01-01', year || '-12-31', leveId, 20
  FROM (
    SELECT *, substr(startDate, 1, 4) AS year FROM Leve UNION
    SELECT *, substr(endDate, 1, 4) FROM Leve
  ) request JOIN StoredSetting leaveType USING (tenant)
  WHERE request.stat = 10 AND list = 'leaveType' AND val1 = type AND CAST(val3 AS REAL) > 0
    AND NOT EXISTS (
      SELECT 1 FROM LeveRecord former WHERE former.tenant = request.tenant
        AND former.staffId = request.staffId AND former.type = request.type AND former.stat <> 100
        AND former.startDate <= year || '-12-31' AND former.endDate >= year || '-01-01')
  GROUP BY tenant, staffId, type, year;`,
  // A payroll keeps the terms of the job by which attendances have decided its basic salary.
  `UPDATE StoredPayroll SET (salaryType, salary, salaryDay, salaryHour, joinDate) =
      (max(job.salaryType, 1), job.salary, job.salaryDay, job.salaryHour, job.joinDate)
    FROM StoredJob job WHERE job.tenant = StoredPayroll.tenant AND job.userId = StoredPayroll.staffId
      AND job.attendance = 1 AND job.schedule = 1;`,
  // Approved leave frees all its days. The ones that its approver didn't count were still to be worked.
  `WITH RECURSIVE off AS (
    SELECT tenant, staffId, startDate AS day, endDate FROM Leve WHERE stat = 20
    UNION ALL
    SELECT tenant, staffId, date(day, '+1 day'), endDate FROM off WHERE day < endDate)
  INSERT INTO LeaveDay (tenant, staffId, bizDate, paid, unpaid, payMonth)
    SELECT tenant, staffId, day, 0, 0, substr(day, 1, 8) || '01' FROM off
    WHERE NOT EXISTS (SELECT 1 FROM LeaveDay known WHERE known.tenant = off.tenant
      AND known.staffId = off.staffId AND known.bizDate = day);`,
  // Delivered machines that their rental contract no longer has were given back.
  `UPDATE ProdTransItm AS line SET backQty = max(0, deliyQty - (
      SELECT coalesce(sum(qtyProd), 0) FROM RentalContractItm product
      WHERE product.tenant = line.tenant AND product.prodId = line.prodId
        AND product.rentalContractId = contract.rentalContractId))
    FROM ProdTrans rental JOIN RentalContract contract USING (tenant, ref)
    WHERE rental.tenant = line.tenant AND rental.prodTransId = line.prodTransId
      AND transType = 41 AND contract.statAudit = 20;`,
  // A goods receipt stayed with its warehouse when that was disabled, and could not be received.
  `WITH place AS (
    SELECT space.tenant, warehouseId FROM StorageSpace space
      JOIN StorageArea area USING (tenant, storageAreaId)
      JOIN Warehouse house ON house.tenant = space.tenant AND warehouseId = area.owner
    WHERE space.stat = 20 AND area.stat = 20 AND house.stat = 20
    ORDER BY storageSpaceId)
  UPDATE ProdTransf AS receipt SET toWarehouseId = coalesce(
      (SELECT warehouseId FROM place WHERE place.tenant = receipt.tenant LIMIT 1), toWarehouseId)
    WHERE toWarehouseId > 0 AND stat IN (10, 20) AND NOT EXISTS (
      SELECT 1 FROM place WHERE place.tenant = receipt.tenant AND warehouseId = toWarehouseId);`,
  // An invoice keeps the name of its payment terms.
  `UPDATE Inv SET termsName = Terms.name FROM Terms
    WHERE termsId = Inv.num1 AND Terms.tenant = Inv.tenant;`,
  // The relation reports no longer close with the module "Distributor", nor the pay items with "Payroll".
  `INSERT INTO Func (tenant, webSiteId, val, statFunc)
    SELECT tenant, webSiteId, feature.value, 20
    FROM WebSite site, json_each('[214, 911, 912, 913, 914]') feature
    WHERE NOT EXISTS (SELECT 1 FROM Func
      WHERE Func.tenant = site.tenant AND roleId = 0 AND val = feature.value);`,
  // Attendances and leave named the month whose payroll was to pay them, and a payroll had one line for
  // all that had changed in earlier months.
  `UPDATE StoredPayroll SET isConverted = 1 WHERE stat = 20;
  UPDATE PayrollLine SET mnyFull = mny, payMonth = substr(source, -7) || '-01'
    WHERE source LIKE '% Attendance and leave %';
  UPDATE StoredAttendance SET payMonth = '' WHERE NOT EXISTS (
    SELECT 1 FROM StoredPayroll payroll WHERE payroll.tenant = StoredAttendance.tenant
      AND payroll.staffId = StoredAttendance.staffId AND payroll.stat = 20
      AND payroll.bizDate = payMonth || ' 00:00:00');
  UPDATE LeaveDay SET payMonth = '' WHERE NOT EXISTS (
    SELECT 1 FROM StoredPayroll payroll WHERE payroll.tenant = LeaveDay.tenant
      AND payroll.staffId = LeaveDay.staffId AND payroll.stat = 20
      AND payroll.bizDate = payMonth || ' 00:00:00');`,
  // Several months that one line has corrected: how much of it was for each is unknown.
  `UPDATE StoredPayroll AS earlier SET isConverted = 2
    FROM PayrollLine line JOIN StoredPayroll payroll USING (tenant, payrollId)
    WHERE source LIKE '% Attendance and leave %, %' AND payroll.stat = 20
      AND earlier.tenant = payroll.tenant AND earlier.staffId = payroll.staffId
      AND source LIKE '% leave %' || substr(earlier.bizDate, 1, 7) || '%'
      AND earlier.isConverted = 1;`,
  // The spaces that were chosen in a receipt's former warehouse are dropped.
  `DELETE FROM StorageSpaceItm WHERE storageSpaceItmId IN (
    SELECT storageSpaceItmId FROM StorageSpaceItm placed
      JOIN StorageSpace space ON space.storageSpaceId = placed.storageSpaceId
      JOIN ProdTransfItm ON prodTransfItmId = placed.frId
      JOIN ProdTransf receiving USING (prodTransfId)
      JOIN ProdTransf receipt ON receipt.prodTransfId = receiving.parId
    WHERE receiving.stat = 26 AND space.owner <> receipt.toWarehouseId)`,
  // No type of expense made wages a cost that no payroll had booked.
  `INSERT INTO PayItm (tenant, name, descri, catgyType, fundType, stmtId, stat)
    SELECT account.tenant, iif(loc = 'CN', '社保、公积金和个税', 'Wages'),
      iif(loc = 'CN', '无发票的支出', 'Spent without an invoice'), 11, 3, stmtId, 20
    FROM Stmt account JOIN StoredProfile profile ON profile.tenant = account.tenant
    WHERE code = '6000' AND NOT EXISTS (
      SELECT 1 FROM PayItm own WHERE own.tenant = account.tenant
        AND own.stmtId = account.stmtId AND catgyType = 11 AND own.stat = 20);`,
  // Small companies in China sell at 3% and 1%.
  `WITH added (type, name, rate) AS (
    VALUES (2, '增值税 3%', 3), (2, '增值税 1%', 1), (1, '增值税 3%', 3), (1, '增值税 1%', 1))
  INSERT INTO Tax (tenant, type, name, rate, stat)
    SELECT tenant, type, name, rate, 20 FROM StoredProfile JOIN added
    WHERE loc = 'CN' AND NOT EXISTS (SELECT 1 FROM Tax own
      WHERE own.tenant = StoredProfile.tenant AND own.type = added.type AND own.rate = added.rate);`,
  // The types of claim that a company starts with name their accounts. Whoever has saved one has decided.
  `UPDATE StoredSetting AS claimType SET ext3 = stmtId FROM Stmt account
    WHERE list = 'claimType' AND ext3 = '' AND val1 IN ('1', '2', '3', '4')
      AND account.tenant = claimType.tenant AND code = iif(val1 IN ('1', '4'), '6500', '6000');`,
  // A product from another company had its prices in that company's currency, and no tax.
  `UPDATE StoredPrice AS agreed SET price = round(agreed.price * rate, 2), curr = toCurr
    FROM Prod JOIN StoredProfile home USING (tenant) JOIN ExchangeRate listed USING (tenant)
    WHERE agreed.tenant = Prod.tenant AND agreed.prodId = Prod.prodId
      AND frId NOT IN (0, Prod.tenant) AND frCurr = Prod.curr AND toCurr = home.curr;
  UPDATE Prod SET price = round(price * rate, 2), cost = round(cost * rate, 2), curr = toCurr
    FROM StoredProfile home JOIN ExchangeRate listed USING (tenant)
    WHERE home.tenant = Prod.tenant
      AND frId NOT IN (0, Prod.tenant) AND frCurr = Prod.curr AND toCurr = home.curr;
  WITH choice AS MATERIALIZED (
    SELECT tax.tenant, taxId, tax.name, count(prodAttrId) AS uses
    FROM (SELECT tenant, taxId, name FROM Tax WHERE type = 2
      UNION ALL SELECT tenant, 0, '' FROM StoredProfile) tax
    LEFT JOIN Prod own ON own.tenant = tax.tenant AND salesTaxId = taxId
      AND frId = own.tenant AND kind IN (1, 3) AND own.stat <> 100
    GROUP BY tax.tenant, taxId)
  UPDATE Prod AS adopted SET salesTaxId = (
      SELECT choice.taxId FROM choice
      LEFT JOIN Prod sent ON sent.tenant = adopted.frId AND sent.prodId = adopted.prodId
      LEFT JOIN Tax theirs ON theirs.taxId = sent.salesTaxId AND theirs.name = choice.name
      WHERE choice.tenant = adopted.tenant
      ORDER BY uses > 0 DESC, theirs.taxId IS NULL, uses DESC, choice.taxId = 0, choice.taxId)
    WHERE frId NOT IN (0, tenant)`,
  // An order kept its table until it was paid. Those that have one now keep it for one more shift.
  `UPDATE ProdTransAttr SET date2 = strftime('%Y-%m-%d %H:%M', 'now', 'localtime') WHERE num1 > 0`,
  // A company could have several default contacts of a kind, of which only the first had an effect.
  `UPDATE Contact AS former SET kind = 4 WHERE kind IN (1, 2, 3) AND stat = 20 AND EXISTS (
    SELECT 1 FROM Contact later WHERE later.tenant = former.tenant AND later.owner = former.owner
      AND later.type = former.type AND later.kind = former.kind AND later.stat = 20
      AND later.contactId > former.contactId);`,
];
