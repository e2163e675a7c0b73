const { withMainActivity } = require("expo/config-plugins");
const insertAfter = require("./insertAfter");

const members = `  private var isStarting = true

  override fun onNewIntent(intent: Intent) {
    if (isStarting) setIntent(intent)
    super.onNewIntent(intent)
  }

  override fun onResume() {
    super.onResume()
    isStarting = false
  }
`;

const forgetOldLink = `    val isFromHistory = intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY != 0
    if (savedInstanceState != null || isFromHistory) setIntent(Intent(Intent.ACTION_MAIN))`;

/**
 * Android ends apps in the background. It starts them again with the link of their first start, and hands over the link
 * that was tapped now before any script could listen. With this, the scripts are told that one as the launch link, or
 * none.
 */
module.exports = (config) =>
  withMainActivity(config, (mod) => {
    let { contents } = mod.modResults;
    contents = insertAfter(contents, /^package .*$/m, "\nimport android.content.Intent");
    contents = insertAfter(contents, /^class MainActivity .*\{$/m, members);
    mod.modResults.contents = insertAfter(contents, /^ *override fun onCreate\(.*\{$/m, forgetOldLink);
    return mod;
  });
