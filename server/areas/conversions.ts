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
  UPDATE PayItm SET name = 'Expenses without a claim' WHERE name = 'Expense claims' AND catgyType = 2;
  UPDATE PayItm SET name = '未报销的费用' WHERE name = '费用报销' AND catgyType = 2;`,
  // A request for leave made no entitlement by its type: those that wait get one for their year.
  `INSERT INTO LeveRecord (tenant, staffId, type, days, startDate, endDate, stat)
  SELECT DISTINCT request.tenant, request.staffId, request.type, CAST(leaveType.val3 AS REAL),
    substr(request.startDate, 1, 4) || '-01-01', substr(request.startDate, 1, 4) || '-12-31', 20
  FROM Leve request JOIN StoredSetting leaveType ON leaveType.tenant = request.tenant
    AND leaveType.list = 'leaveType' AND leaveType.val1 = request.type
  WHERE request.stat = 10 AND CAST(leaveType.val3 AS REAL) > 0 AND NOT EXISTS (
    SELECT 1 FROM LeveRecord WHERE tenant = request.tenant AND staffId = request.staffId
      AND type = request.type AND stat <> 100
      AND startDate <= request.endDate AND endDate >= request.startDate);`,
  // A payroll keeps the terms of the job by which attendances have decided its basic salary.
  `UPDATE StoredPayroll SET (salaryType, salary, salaryDay, salaryHour, joinDate) =
      (max(job.salaryType, 1), job.salary, job.salaryDay, job.salaryHour, job.joinDate)
    FROM StoredJob job WHERE job.tenant = StoredPayroll.tenant AND job.userId = StoredPayroll.staffId
      AND job.attendance = 1 AND job.schedule = 1 AND StoredPayroll.stat = 20;`,
];
