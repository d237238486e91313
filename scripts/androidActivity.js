/**
 * An Expo config plugin that edits the generated MainActivity as plain text: it adds two imports,
 * lines at the start of onCreate and an onNewIntent method, each placed by a known piece of the
 * template.
 */
const { withMainActivity } = require('expo/config-plugins');

/**
 * Must match the generated line exactly, indent included; otherwise the plugin stops with an
 * error.
 */
const FIRST = '    super.onCreate(null)\n';

const onCreate = `\
    // Reopened from the list of open apps, or drawn anew, it must not follow its old link or push again.
    val isFromHistory = (intent.flags and Intent.FLAG_ACTIVITY_LAUNCHED_FROM_HISTORY) != 0
    if (savedInstanceState != null || isFromHistory) intent = Intent(this, MainActivity::class.java)
    // That list keeps no picture of balances and card codes. Older phones then take no screenshots either.
    if (Build.VERSION.SDK_INT >= Build.VERSION_CODES.TIRAMISU) setRecentsScreenshotEnabled(false)
    else window.addFlags(WindowManager.LayoutParams.FLAG_SECURE)
`;

const onNewIntent = `
  // A link or push that starts an app which the system had ended comes here before anybody listens.
  override fun onNewIntent(intent: Intent) {
    super.onNewIntent(intent)
    setIntent(intent)
  }
`;

/** What only the Android project's own code can say, put into it when `expo prebuild` makes it. */
module.exports = (config) =>
  withMainActivity(config, (project) => {
    const code = project.modResults.contents;
    // Already edited, so a second run does not insert everything twice.
    if (code.includes('onNewIntent')) return project;
    if (!code.includes(FIRST))
      throw new Error('MainActivity begins in another way than androidActivity.js knows');
    // In the replacements $& puts back the matched text. The last pattern matches the first
    // method's closing brace, and onNewIntent goes after it.
    project.modResults.contents = code
      .replace('import android.os.Build\n', 'import android.content.Intent\n$&')
      .replace('import android.os.Bundle\n', '$&import android.view.WindowManager\n')
      .replace(FIRST, `${onCreate}$&`)
      .replace(/(\n {2}}\n)/, `$1${onNewIntent}`);
    return project;
  });
