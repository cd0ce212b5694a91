package app.business.phone;

import com.getcapacitor.BridgeActivity;

public class MainActivity extends BridgeActivity {}
