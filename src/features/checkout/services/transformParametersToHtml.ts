import type { TolCheckoutAnswer } from "../model/TolCheckout";

const SIGNS: Record<string, string> = { "&": "&amp;", "<": "&lt;", ">": "&gt;", '"': "&quot;", "'": "&#39;" };

const escapeHtml = (text: unknown) => String(text ?? "").replace(/[&<>"']/g, (sign) => SIGNS[sign]);

/** Gives a page that sends the bank's form at once, and shows a spinner until the bank's own page comes. */
export function transformParametersToHtml({ orderPayment }: Pick<TolCheckoutAnswer, "orderPayment">): string {
  const { formAction, formBody } = orderPayment.paymentMethodResponse?.redirect ?? {};
  const inputs = Object.entries(formBody ?? {}).map(
    ([name, value]) => `<input type="hidden" name="${escapeHtml(name)}" value="${escapeHtml(value)}">`,
  );
  // Sent before the page counts as loaded, the bank's page takes its place in the browser's history: going back leaves
  // the payment in place of sending the form again. A field called "submit" would hide the form's own function.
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
