import type { TolCheckoutAnswer } from "../model/TolCheckout";

const SIGNS: Record<string, string> = { "&": "&amp;", "<": "&lt;", ">": "&gt;", '"': "&quot;", "'": "&#39;" };

const escapeHtml = (text: unknown) => String(text ?? "").replace(/[&<>"']/g, (sign) => SIGNS[sign]);

/** Gives a page that submits the bank's form at once, and shows a spinner until the bank's own page appears. */
export function transformParametersToHtml({ orderPayment }: Pick<TolCheckoutAnswer, "orderPayment">): string {
  const { formAction, formBody } = orderPayment.paymentMethodResponse?.redirect ?? {};
  const inputs = Object.entries(formBody ?? {}).map(
    ([name, value]) => `<input type="hidden" name="${escapeHtml(name)}" value="${escapeHtml(value)}">`,
  );
  // The script submits the form before the page has loaded, so that the bank's page replaces it in the browser's
  // history: going back must not submit the form again. A field named "submit" would hide the form's own function, so
  // the script takes that of the prototype.
  return `<!DOCTYPE html>
<html lang="es">
<head>
<meta charset="UTF-8">
<meta name="viewport" content="width=device-width, initial-scale=1, maximum-scale=1, user-scalable=no">
<title>Redireccción</title>
<style>
body { margin: 0; height: 100vh; display: flex; align-items: center; justify-content: center; }
.loader { box-sizing: border-box; width: 60px; height: 60px; border: 16px solid #f3f3f3; border-top-color: #EE7128; border-radius: 50%; animation: turn 2s linear infinite; }
@keyframes turn { to { transform: rotate(360deg); } }
</style>
</head>
<body>
<div class="loader"></div>
<form name="from" id="from" method="POST" action="${escapeHtml(formAction)}">
${inputs.join("\n")}
</form>
<script>HTMLFormElement.prototype.submit.call(document.getElementById("from"));</script>
</body>
</html>`;
}
